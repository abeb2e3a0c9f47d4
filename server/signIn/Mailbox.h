#pragma once

#include <functional>
#include <future>
#include <memory>
#include <mutex>
#include <type_traits>
#include <utility>
#include <vector>

namespace practice
{

/// Carries questions from other threads to the one that owns the world.
class Mailbox
{
public:
    /// Waits for the answer; throws std::future_error when the owner leaves without giving one.
    template<class Question>
    auto ask(Question question)
    {
        using Answer = std::invoke_result_t<Question>;
        auto task = std::make_shared<std::packaged_task<Answer()>>(std::move(question));
        std::future<Answer> answer = task->get_future();
        post([task] { (*task)(); });
        task.reset(); // So that a closed mailbox breaks the promise.
        return answer.get();
    }

    /// Answers everybody who waits.
    void answerAll()
    {
        for (const Letter& letter : take())
        {
            letter();
        }
    }

    void close()
    {
        const std::lock_guard guard(lock);
        isClosed = true;
        letters.clear();
    }

private:
    using Letter = std::function<void()>;

    void post(Letter letter)
    {
        const std::lock_guard guard(lock);
        if (!isClosed)
        {
            letters.push_back(std::move(letter));
        }
    }

    std::vector<Letter> take()
    {
        const std::lock_guard guard(lock);
        return std::exchange(letters, {});
    }

    std::mutex lock;
    std::vector<Letter> letters;
    bool isClosed = false;
};

} // namespace practice
