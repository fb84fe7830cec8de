/*
 * Answers HTTP requests on a free local port, so that web tests need no outside host. The
 * constructor starts Serve on a pool thread; it accepts requests in a loop and starts Answer for
 * each without awaiting it, so a stalled answer doesn't block the next request. Answer records the
 * request before it replies. Files has to be filled before the request that asks for it is sent.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Framework.Tests.Web;

/// <summary>A local web server. The path of a request decides how the server answers.</summary>
internal sealed class TestServer : IDisposable
{
    private readonly HttpListener _listener = new();

    public TestServer()
    {
        // Port 0 lets the system pick a free port. The probe must be disposed before the listener
        // starts, or the port would still be taken.
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Address = $"http://localhost:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        }
        _listener.Prefixes.Add(Address);
        _listener.Start();
        // Runs on another thread. On the game's own thread, the server would stop with the run, perhaps in the middle of an answer.
        _ = Task.Run(Serve);
    }

    public string Address { get; }

    /// <summary>Method, path with query, content type and body of each request.</summary>
    public List<string> Requests { get; } = [];

    public Dictionary<string, (string? Type, byte[] Content)> Files { get; } = [];

    public void Dispose() => _listener.Close();

    private async Task Serve()
    {
        while (_listener.IsListening)
        {
            HttpListenerContext context;
            try
            {
                context = await _listener.GetContextAsync();
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
            {
                // Closing the listener in Dispose ends the pending wait with one of these
                // exceptions, so this is the normal way out of the loop.
                return;
            }
            _ = Answer(context);
        }
    }

    private async Task Answer(HttpListenerContext context)
    {
        var request = context.Request;
        var body = await new StreamReader(request.InputStream).ReadToEndAsync();
        // Several answers can run at once, and List doesn't support concurrent writes.
        lock (Requests)
            Requests.Add(
                $"{request.HttpMethod} {request.RawUrl} {request.ContentType} {request.ContentLength64} {body} {request.Headers["X-Test"]}".Trim()
            );
        var response = context.Response;
        var path = request.Url!.AbsolutePath.TrimStart('/');
        try
        {
            if (path.StartsWith("silent", StringComparison.Ordinal))
            {
                // Announces 100 bytes but sends 10, so the client keeps waiting for the rest until
                // it times out or cancels.
                response.ContentLength64 = 100;
                await response.OutputStream.WriteAsync(new byte[10]);
                await response.OutputStream.FlushAsync();
                await Task.Delay(5000);
                return;
            }
            if (path.StartsWith("late", StringComparison.Ordinal))
                await Task.Delay(300);
            var (type, content) = Files.TryGetValue(path, out var file) ? file : (null, Encoding.UTF8.GetBytes("answer"));
            // A numeric path is its own status: "404" answers 404, "file" answers 200.
            response.StatusCode = int.TryParse(path, out var status) ? status : 200;
            response.ContentType = type;
            response.ContentLength64 = content.Length;
            await response.OutputStream.WriteAsync(content);
        }
        catch (Exception error) when (error is HttpListenerException or IOException or ObjectDisposedException)
        {
            // The client has closed the connection.
        }
        finally
        {
            try
            {
                response.Close();
            }
            catch (Exception error) when (error is HttpListenerException or InvalidOperationException)
            {
                // Close can fail when fewer bytes were written than announced, as for "silent".
                // Abort then drops the connection.
                response.Abort();
            }
        }
    }
}
