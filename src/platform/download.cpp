/*
 * Carries web requests from the calling thread to a single worker thread and brings back a decoded
 * picture or a text. Download::start shares an Order between the Download and the Worker, whose
 * loop moves it from `added` to `running` and drives the transfers with curl. Order::finish stores
 * the result and raises the atomic flag, and the getters touch the result only after seeing it.
 * With `webShortcut` set, the order is finished at once in the calling thread.
 */
#include "platform/download.h"

#include <curl/curl.h>

#include <atomic>
#include <map>
#include <mutex>
#include <thread>
#include <vector>

namespace platform {

// Written by the worker until `finished`, read by the main thread from then on.
struct Download::Order {
    std::string address;
    int maxPixels = 0;
    std::vector<std::byte> bytes;
    Texture picture;
    std::string text;
    std::atomic<bool> finished = false;

    void finish(std::span<const std::byte> file) {
        if (maxPixels == 0) {
            text.assign(reinterpret_cast<const char*>(file.data()), file.size());
        } else if (!file.empty()) {
            picture = Picture::decode(file, maxPixels);
        }
        // Emptied only now because `file` may be a view of these very bytes.
        bytes = {};
        // Comes last: a reader that sees the flag also sees the picture or text stored before it.
        finished = true;
    }
};

namespace {

constexpr std::size_t mostBytes = 4 << 20;
constexpr long longestSeconds = 30;
constexpr long mostConnections = 6;

using Order = Download::Order;

// One thread for all downloads.
class Worker {
  public:
    Worker() {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        multi = curl_multi_init();
        curl_multi_setopt(multi, CURLMOPT_MAX_TOTAL_CONNECTIONS, mostConnections);
        thread = std::thread([this] { run(); });
    }
    ~Worker() {
        stopping = true;
        // Wakes a sleeping poll so that the loop sees `stopping`; the join must precede the
        // cleanup, as run() still uses `multi`.
        curl_multi_wakeup(multi);
        thread.join();
        curl_multi_cleanup(multi);
        curl_global_cleanup();
    }

    void add(std::shared_ptr<Order> order) {
        {
            std::lock_guard lock(mutex);
            added.push_back(std::move(order));
        }
        curl_multi_wakeup(multi);
    }

  private:
    CURLM* multi = nullptr;
    std::thread thread;
    std::atomic<bool> stopping = false;
    std::mutex mutex;
    std::vector<std::shared_ptr<Order>> added;
    // Touched by the worker thread alone, so it needs no lock; each entry keeps alive the Order
    // that curl writes into.
    std::map<CURL*, std::shared_ptr<Order>> running;

    static std::size_t receive(char* data, std::size_t one, std::size_t count, void* user) {
        auto& bytes = static_cast<Order*>(user)->bytes;
        // With 4,194,000 bytes held, 304 more fit, but 305 return 0, which curl takes as a write
        // error.
        if (count > mostBytes - bytes.size()) return 0;  // ends the download
        const auto* start = reinterpret_cast<const std::byte*>(data);
        bytes.insert(bytes.end(), start, start + one * count);
        return one * count;
    }

    void start(std::shared_ptr<Order> order) {
        CURL* easy = curl_easy_init();
        curl_easy_setopt(easy, CURLOPT_URL, order->address.c_str());
        curl_easy_setopt(easy, CURLOPT_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(easy, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(easy, CURLOPT_FOLLOWLOCATION, 1L);
        curl_easy_setopt(easy, CURLOPT_MAXREDIRS, 5L);
        // Statuses from 400 up count as failures, so an error page never becomes the result.
        curl_easy_setopt(easy, CURLOPT_FAILONERROR, 1L);
        curl_easy_setopt(easy, CURLOPT_NOSIGNAL, 1L);
        curl_easy_setopt(easy, CURLOPT_QUICK_EXIT, 1L);  // or a slow name server would delay the end of the game
        curl_easy_setopt(easy, CURLOPT_TIMEOUT, longestSeconds);
        // Refuses a file whose announced size is too large; receive() stops those that announce
        // none.
        curl_easy_setopt(easy, CURLOPT_MAXFILESIZE, long(mostBytes));
        curl_easy_setopt(easy, CURLOPT_WRITEFUNCTION, receive);
        curl_easy_setopt(easy, CURLOPT_WRITEDATA, order.get());
        running[easy] = std::move(order);
        curl_multi_add_handle(multi, easy);
    }

    void end(CURL* easy, bool received) {
        auto found = running.find(easy);
        Order& order = *found->second;
        // Part of a file must not pass for a whole one.
        if (!received) order.bytes.clear();
        order.finish(order.bytes);
        running.erase(found);
        curl_multi_remove_handle(multi, easy);
        curl_easy_cleanup(easy);
    }

    void run() {
        while (!stopping) {
            std::vector<std::shared_ptr<Order>> next;
            {
                std::lock_guard lock(mutex);
                next.swap(added);
            }
            for (auto& order : next) start(std::move(order));
            // Collected first, because end() erases from `running` and would invalidate the loop's
            // iterator.
            std::vector<CURL*> dropped;
            for (const auto& [easy, order] : running) {
                // Only the map still holds this order: its Download is gone or has started
                // another.
                if (order.use_count() == 1) dropped.push_back(easy);
            }
            for (CURL* easy : dropped) end(easy, false);
            int active = 0;
            curl_multi_perform(multi, &active);
            int left = 0;
            while (CURLMsg* message = curl_multi_info_read(multi, &left)) {
                if (message->msg == CURLMSG_DONE) end(message->easy_handle, message->data.result == CURLE_OK);
            }
            // Losing a Download wakes nobody, so running transfers are checked at least every 200
            // ms; add() and the destructor interrupt the long sleep.
            curl_multi_poll(multi, nullptr, 0, running.empty() ? 60'000 : 200, nullptr);
        }
        while (!running.empty()) end(running.begin()->first, false);
    }
};

}  // namespace

void Download::start(const std::string& address, int maxPixels) {
    auto wanted = std::make_shared<Order>();
    wanted->address = address;
    wanted->maxPixels = maxPixels;
    order = wanted;
    if (webShortcut) {
        const std::string file = webShortcut(address);
        return wanted->finish(std::as_bytes(std::span(file)));
    }
    static Worker worker;
    worker.add(std::move(wanted));
}

bool Download::finished() const {
    return !order || order->finished;
}

Texture PictureDownload::picture() const {
    return order && order->finished ? order->picture : Texture{};
}

std::string TextDownload::text() const {
    return order && order->finished ? order->text : std::string();
}

}  // namespace platform
