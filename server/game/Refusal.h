#pragma once

#include <cstdint>

namespace practice
{

/// Thrown by whoever can't do what a request asks. The player reads the text that data/texts/errors.tsv has
/// for the number.
enum class Refusal : std::uint32_t
{
    systemError = 1,

    wrongSignature = 1001,
    noLordYet = 1004,
    banned = 1005,

    notLoggedIn = 1001001, ///< The game logs in again.
    busy = 1001002,
    loggedInElsewhere = 1001003,
    maintenance = 1001004,

    cannotCancel = 1004003,
    noSuchTask = 1004004,

    wrongCoordinates = 1006000,

    foreignCity = 1007000,
    queueFull = 1007003,
    tooFewResources = 1007004,
    tooFewPeople = 1007005,
    tooFewCoins = 1007006,
    prerequisiteMissing = 1007007,
    alreadyBuilding = 1007008,
    alreadyResearching = 1007009,
    tooManyRecruits = 1007011,
    nobodyChosen = 1007012,
    notRecruited = 1007013,
    wrongPlace = 1007015,
    highestLevel = 1007016,
    lowestLevel = 1007017,
    tooFewTokens = 1007024,
    tooFewLayers = 1007025,
    trainingQueueFull = 1007029,

    noLordToVisit = 1008000,

    bookmarksFull = 1009001,
    alreadyBookmarked = 1009002,
    noSuchBookmark = 1009003,
    bookmarkOffMap = 1009004,
    wrongBookmark = 1009005,

    noSuchPlace = 1010000,
    unreachable = 1010001,
    noCityThere = 1010002,
    cityOfAnotherLord = 1010004,
    tooFewSoldiers = 1010005,
    noSoldiersChosen = 1010006,
    wrongSoldiers = 1010007,
    cityAtPeace = 1010009,
    rallySpotFull = 1010012,
    tooHeavy = 1010013,
    tooLittleFood = 1010014,
    tooFewGoods = 1010015,
    tooManyCities = 1010020,
    placeTaken = 1010022,
    heroNotInCity = 1010024,
    heroIsOut = 1010025,
    heroIsTired = 1010026,
    nothingToCarry = 1010027,
    cityOfMember = 1010035,
    cityOfFriends = 1010036,
    ownCity = 1010037,
    noCampThere = 1010038,

    noSuchMarch = 1020000,
    marchReturns = 1020001,
    marchIsTooFar = 1020002,

    tooFewCoinsToSend = 1021001,
    noLordToGiveTo = 1021002,
    coinsToOneself = 1021004,

    noPlaceForCity = 1023000,

    tooManySoldiers = 1024004,
    tooManyKinds = 1024005,

    nameTaken = 1025001,
    regionFull = 1025003,
    lordExists = 1025004,
    unusableName = 1025006,
    unusableCityName = 1025007,
    wrongUnderlines = 1025009,

    noLordOfThatCard = 1028001,

    noSuchRanking = 1030001,
    nobodyInRanking = 1030002,
    noSuchRankingPage = 1030003,

    tooFewCoinsToHire = 1044000,

    noSuchAlliance = 1200001,

    founderHasAlliance = 1201002,
    allianceNameTaken = 1201003,
    allianceWithoutName = 1201004,
    embassyTooLowToFound = 1201006,
    unusableAllianceName = 1201007,

    noAllianceToDissolve = 1202002,
    onlyHostDissolves = 1202004,
    warForbidsDissolving = 1202005,

    noAllianceWithMembers = 1203003,

    lastPageOfAlliances = 1204002,

    noAllianceWithPetitions = 1205002,
    onlyOfficersSeePetitions = 1205004,

    applicantHasAlliance = 1206002,
    tooManyApplications = 1206003,
    noAllianceToJoin = 1206004,
    appliedAlready = 1206005,
    allianceIsFull = 1206006,
    embassyTooLowToJoin = 1206007,
    tooManyApplicants = 1206008,

    noAllianceToAdmit = 1207002,
    onlyOfficersAdmit = 1207003,
    applicantJoinedElsewhere = 1207005,
    noPlaceForApplicant = 1207006,
    noSuchApplication = 1207007,

    noAllianceToInviteTo = 1208002,
    onlyOfficersInvite = 1208003,
    invitedAlready = 1208007,
    tooManyInvitations = 1208008,
    embassyOfGuestTooLow = 1208009,

    noAllianceInvites = 1209001,
    noSuchInvitation = 1209002,
    noPlaceForGuest = 1209004,
    guestHasAlliance = 1209005,

    noAllianceToLeave = 1210002,
    hostMustStay = 1210004,
    warForbidsLeaving = 1210005,

    noAllianceToDismissFrom = 1211002,
    onlyOfficersDismiss = 1211004,
    noMemberToDismiss = 1211006,
    cannotDismissOneself = 1211007,
    cannotDismissSuperior = 1211008,
    warForbidsDismissing = 1211009,

    noAllianceForFriendship = 1212002,
    onlyOfficersPropose = 1212003,
    noAllianceOfThatName = 1212004,
    proposedAlready = 1212005,
    hasProposedThemselves = 1212006,
    friendsAlready = 1212007,
    isEnemyOfOurs = 1212008,
    tooManyProposals = 1212011,
    warForbidsFriendship = 1212012,
    friendshipWithOneself = 1212013,

    noAllianceForProposals = 1213002,
    onlyOfficersAcceptFriends = 1213003,
    noSuchProposal = 1213005,
    tooManyFriends = 1213007,
    theyHaveTooManyFriends = 1213008,

    noAllianceWithTexts = 1214001,

    noAllianceToDescribe = 1215002,
    onlyOfficersDescribe = 1215003,

    noAllianceWithRanks = 1219002,
    onlyHostAppoints = 1219003,
    noMemberToAppoint = 1219005,
    cannotChangeEqual = 1219006,
    hasThatRankAlready = 1219007,
    tooManyViceHosts = 1219010,

    noAllianceToHandOver = 1220002,
    onlyHostHandsOver = 1220003,
    noLordToLead = 1220005,
    successorIsNoMember = 1220006,
    isHostAlready = 1220007,
    embassyOfSuccessorTooLow = 1220008,

    noAllianceForEnmity = 1222002,
    onlyOfficersNameEnemies = 1222003,
    noEnemyOfThatName = 1222004,
    enemiesAlready = 1222005,
    isFriendOfOurs = 1222006,
    proposalIsOpen = 1222007,
    tooManyEnemies = 1222008,
    enmityWithOneself = 1222009,

    noAllianceWithRelations = 1223002,
    onlyOfficersEndRelations = 1223003,
    noRelationToEnd = 1223004,

    noAllianceWithJournal = 1224001,

    noAllianceWithSkills = 1225001,

    noAllianceToStrengthen = 1226001,
    onlyHostStrengthens = 1226002,
    noSkillPoints = 1226004,
    allSkillPointsAtOnce = 1226005,

    noAllianceWithNeighbours = 1228001,

    noAllianceWithWars = 1229001,

    notUsableHere = 1400002,
    tooLittlePremium = 1400012,
    notForSale = 1400016,
    tooFewItems = 1400017,
    tooFewSouls = 1400018,
    unusableHeroName = 1400025,
    storesFull = 1400030,
    noSeatLeft = 1400031,
    nothingNeedsIt = 1400037,

    noPlaceToMove = 1401000,
    cityStandsThere = 1401001,
    strangersInCity = 1401002,
    troopsAreOut = 1401003,
    troopsAreComing = 1401004,

    nothingToSpeedUp = 1403000,

    nobodyInTraining = 1404000,

    tooManyResources = 1405000,

    noAttackers = 1407001,

    wrongAmount = 1408000,
    noSuchWare = 1408001,

    foreignHero = 1413000,

    noAlliance = 1414005,

    noAllianceToEnlarge = 1415001,
    allianceAtItsLargest = 1415003,

    marchIsHome = 1419001,
    marchHasArrived = 1419002,

    notTwoCities = 1420001,
    tooManyTransports = 1420003,
    wrongTransportAmount = 1420005,
    wrongDeparture = 1420007,
    noSuchTransport = 1420009,
    wrongTransportDays = 1420010,
    sameCity = 1420011,

    onlyViceHostReplacesHost = 1427001,
    hostIsNotAway = 1427002,
    isNoViceHost = 1427003,
    viceHostIsNotAway = 1427004,

    noSeatForGift = 1430003,

    noSuchQuest = 1500001,
    alreadyClaimed = 1500002,
    enoughQuestsToday = 1500004,
    notFinished = 1500006,
    questNotAccepted = 1500007,
    questNeedsAlliance = 1500013,
    heroNotForTribes = 1500015,
    tribeConquered = 1500016,
    twoTribes = 1500017,

    noSuchPiece = 1600003,
    heroAtTop = 1600011,
    tooFewMaterials = 1600012,
    appointedAlready = 1600016,
    heroNotAppointed = 1600017,
    heroOnMission = 1600019,
    heroTooYoung = 1600026,
    notEnhanceable = 1600031,
    pieceAtTop = 1600032,
    tooFewCoinsForSmith = 1600033,
    wrongStone = 1600034,
    tooManyStones = 1600035,
    noMagicWand = 1600036,
    pieceNotForSale = 1600037,
    tooFewCoinsForPiece = 1600038,
    notWanted = 1600039,
    heroWearsEquipment = 1600040,
    heroGuardsWall = 1600041,
    noItemToRename = 1600044,
    workshopTooLow = 1600046,
    tooFewStones = 1600047,
    inTrainingAlready = 1600049,
    tooLittleForTraining = 1600058,
    notInTraining = 1600060,
    trainingIsFixed = 1600061,
    socketIsOpen = 1600062,
    gemDoesNotFit = 1600063,

    noSuchOffer = 1650001,
    foreignOffer = 1650003,
    tooFewCoinsForOffer = 1650006,
    ownOffer = 1650007,
    tooManyGoods = 1650009,
    wrongPrice = 1650010,
    wrongGoods = 1650012,
    allOffersPosted = 1650014,

    noLordOfThatName = 1750000,
    inboxFull = 1750001,
    noSuchMail = 1750002,
    mailToOneself = 1750003,
    noAllianceToWriteTo = 1750004,
    onlyHostWritesToAll = 1750008,
    enoughAllianceMail = 1750014,

    spokeTooSoon = 1780001,
    lineTooLong = 1780002,
    tooFewSpeakers = 1780003,
    noAllianceToTalkTo = 1780005,
    nobodyToTalkTo = 1780006,
    lordIsOffline = 1780007,
    muzzledAlready = 1780012,
    reportedAlready = 1780013,
    muzzled = 1780014,

    wrongHero = 1850001,
    wrongTowerSquad = 1850002,
    noFightsLeft = 1850003,
    notInTower = 1850004,
    heroWithoutEnergy = 1850006,
    wrongFighters = 1850008,
    topOfTower = 1850010,

    furnaceIsHot = 1900002,
    wrongFurnaceSquad = 1900003,

    nobodyOfThatName = 13000335,
    friendsFull = 13000336,
    blacklistFull = 13000337,
};

inline void require(bool condition, Refusal refusal)
{
    if (!condition)
    {
        throw refusal;
    }
}

} // namespace practice
