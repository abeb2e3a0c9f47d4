#pragma once

#include <httplib.h>

#include <string>
#include <thread>

/// A web service on this machine that answers as a test wants.
class HttpService : public httplib::Server
{
public:
    HttpService()
    {
        set_keep_alive_max_count(1); // Or stop() would wait for connections that stay open.
        port = bind_to_any_port("127.0.0.1");
        thread = std::thread([this] { listen_after_bind(); });
    }

    ~HttpService() override
    {
        while (!is_running())
        {
            std::this_thread::yield(); // It could not be stopped before it has begun.
        }
        stop();
        thread.join();
    }

    /// Gives the same text to everybody who asks there.
    void answer(const std::string& path, const std::string& text)
    {
        Get(path, [text](const httplib::Request&, httplib::Response& response)
            { response.set_content(text, "text/plain"); });
    }

    std::string address(const std::string& path = {}) const
    {
        return "http://127.0.0.1:" + std::to_string(port) + path;
    }

private:
    int port = 0;
    std::thread thread;
};
