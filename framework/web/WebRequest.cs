/*
 * Sends an HTTP request through one of the shared clients and reports its end by events. Send
 * builds the message on the caller's thread, then Process runs on the thread pool, fills a
 * WebResponse and passes it to FinalizeRequest, which raises the events and the callback. Set the
 * address, payload, method and headers before Send, since it copies them into the message.
 * GetResponseHeader can wait on another thread for the answer, which Process hands over through
 * _answer.
 */
using System.Globalization;
using System.Net.Http.Headers;
using Palvane.Utility;

namespace Palvane.Web;

/// <summary>One HTTP request, sent from another thread.</summary>
public class WebRequest
{
    private readonly Dictionary<string, string> _headers = [];
    /// <summary>
    /// Holds the HTTP answer, or null if the request ended without one. Continuations run
    /// asynchronously, so completing it doesn't run awaiting code inside Process before the
    /// response is filled.
    /// </summary>
    private readonly TaskCompletionSource<HttpResponseMessage?> _answer = new(TaskCreationOptions.RunContinuationsAsynchronously);
    /// <summary>
    /// Null until Send has built the message. Abort and GetResponseHeader take null to mean that
    /// nothing is running.
    /// </summary>
    private CancellationTokenSource? _running;
    private Action? _callback;

    public WebRequest(string url)
        : this(url, UrlEncodedPayload.CreateFromDictionary(null))
    {
    }

    public WebRequest(string url, IWebRequestPayload payload)
    {
        Url = url;
        Payload = payload;
        Method = payload.DefaultMethod;
        ContentType = payload.ContentType;
    }

    public event Action? Succeeded;

    public event Action? Failed;

    /// <summary>Raised after the request has ended, following the event for success or failure.</summary>
    public event Action? Executed;

    public static bool DispatchEventsToMainThreadByDefault { get; set; }

    public string Url { get; set; }

    public IWebRequestPayload Payload { get; set; }

    public string Method { get; set; }

    public string ContentType { get; set; }

    /// <summary>Timeout in milliseconds for the request and its response.</summary>
    public int Timeout { get; set; } = 10_000;

    public string? Authorization { get; set; }

    public bool AutomaticDecompression { get; set; }

    /// <summary>
    /// Copies the default when the request is constructed, so changing the default later affects
    /// only new requests.
    /// </summary>
    public bool DispatchEventsInMainThread { get; set; } = DispatchEventsToMainThreadByDefault;

    public bool Sent { get; private set; }

    public WebResponse? Response { get; private set; }

    public bool HasResponse => Response is not null;

    public string FullUrl => Payload.AttachToUri ? Url + Payload.Payload : Url;

    public void SetRequestHeader(string name, string value) => _headers[name] = value;

    /// <summary>Throws if the address or a header is malformed. All other errors are reported by events.</summary>
    public void Send(Action? callback = null)
    {
        Sent = true;
        _callback = callback;
        // Built on the calling thread and before the timer starts, so that parsing errors reach
        // the caller of Send instead of ending up in Process.
        var message = CreateMessage();
        // Timeout and Abort share this token, so both end the request as a cancellation that
        // Process reports as a failure.
        _running = new CancellationTokenSource(Timeout);
        Task.Run(() => Process(message, _running.Token)).LogFailure();
    }

    public void Abort() => _running?.Cancel();

    /// <summary>Returns a header of the response. Waits for the response if it has not arrived yet.</summary>
    public string? GetResponseHeader(string name)
    {
        // Blocks the calling thread until Process completes _answer. Before Send it returns null
        // at once, as nothing would ever complete the wait.
        if (_running is null || _answer.Task.GetAwaiter().GetResult() is not { } answer)
            return null;
        // HttpClient keeps headers of the body, such as Content-Type, apart from the others, so
        // both collections are searched.
        return answer.Headers.TryGetValues(name, out var values) || answer.Content.Headers.TryGetValues(name, out values)
            ? string.Join(", ", values)
            : null;
    }

    private HttpRequestMessage CreateMessage()
    {
        var message = new HttpRequestMessage(new HttpMethod(Method), new Uri(FullUrl));
        // Adds a body even if it is empty, because headers such as the content type can't be set without one.
        message.Content = new ByteArrayContent(Payload.BinaryData ?? []);
        message.Content.Headers.TryAddWithoutValidation("Content-Type", ContentType);
        // Order decides which value wins: a custom Content-Type replaces the ContentType property,
        // and a nonempty Authorization property replaces a custom header of that name.
        foreach (var (name, value) in _headers)
            SetHeader(message, name, value);
        if (!string.IsNullOrEmpty(Authorization))
            SetHeader(message, "Authorization", Authorization);
        return message;
    }

    private static void SetHeader(HttpRequestMessage message, string name, string value)
    {
        var invariant = CultureInfo.InvariantCulture;
        // The named cases parse their value and throw if it is malformed, while the default case
        // adds the text without validation.
        switch (name.ToLowerInvariant())
        {
            case "date":
                message.Headers.Date = DateTimeOffset.Parse(value, invariant);
                break;
            case "if-modified-since":
                message.Headers.IfModifiedSince = DateTimeOffset.Parse(value, invariant);
                break;
            case "keep-alive":
                // Expects "true" or "false" as the value; "false" asks for the connection to be
                // closed after the answer.
                message.Headers.ConnectionClose = !bool.Parse(value);
                break;
            case "content-length":
                message.Content!.Headers.ContentLength = long.Parse(value, invariant);
                break;
            case "content-type":
                message.Content!.Headers.ContentType = MediaTypeHeaderValue.Parse(value);
                break;
            default:
                // Some headers belong to the request and others to its body. The request rejects headers that belong to the body.
                HttpHeaders headers = message.Headers.TryAddWithoutValidation(name, "") ? message.Headers : message.Content!.Headers;
                // Removes the empty value added by the test above, and any earlier value, so that
                // only the new one remains.
                headers.Remove(name);
                headers.TryAddWithoutValidation(name, value);
                break;
        }
    }

    private async Task Process(HttpRequestMessage message, CancellationToken token)
    {
        var response = new WebResponse();
        try
        {
            var client = AutomaticDecompression ? WebClients.Decompressing : WebClients.Plain;
            // SendAsync buffers the whole body by default, so a body above LargestAnswer or a
            // timeout during the download fails here, before _answer is set.
            var answer = await client.SendAsync(message, token).ConfigureAwait(false);
            _answer.TrySetResult(answer);
            response.Code = (int)answer.StatusCode;
            // Redirect codes count as success too: 304 succeeds, 404 fails.
            response.Success = response.Code < 400;
            if (!response.Success)
                response.Message = $"The remote server returned an error: ({response.Code}) {answer.ReasonPhrase}.";
            // Also read for error statuses, so Text can hold the server's description of the
            // error.
            var text = await answer.Content.ReadAsStringAsync(token).ConfigureAwait(false);
            response.Text = text.Length == 0 ? null : text;
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or IOException)
        {
            // Success may already be true if reading the text failed, so it is reset. Code stays 0
            // if no answer arrived.
            response.Success = false;
            response.Message = error.Message;
        }
        catch (Exception error)
        {
            response.Success = false;
            Log.ErrorFormat("Unhandled exception with request ({0})\n{1}", error.GetType(), error.Message);
        }
        // Has no effect if the answer was set above. Otherwise it releases waiting callers, and it
        // must precede the events, or a handler calling GetResponseHeader could wait forever.
        _answer.TrySetResult(null);
        FinalizeRequest(response);
    }

    private void FinalizeRequest(WebResponse response)
    {
        // Set before the events so that handlers can read it.
        Response = response;
        ExecuteEvent(response.Success ? Succeeded : Failed);
        ExecuteEvent(Executed);
        // The exchange clears the field, so the callback runs at most once per Send and isn't kept
        // alive by the request.
        ExecuteEvent(Interlocked.Exchange(ref _callback, null));
    }

    /// <summary>
    /// Without dispatch to the main thread, handlers run on the thread pool, where Process
    /// finished.
    /// </summary>
    private void ExecuteEvent(Action? handler)
    {
        if (DispatchEventsInMainThread)
            ThreadUtility.ExecuteOnMainThread(handler);
        else
            handler?.Invoke();
    }
}
