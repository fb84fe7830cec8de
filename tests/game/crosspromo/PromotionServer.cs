using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests.CrossPromo;

/// <summary>A local web server that replaces the publisher's server.</summary>
internal sealed class PromotionServer : IDisposable
{
    private static readonly byte[] Picture = new Texture(4, 4).EncodePng();

    private readonly HttpListener _listener = new();
    private readonly Func<string, (int Status, string Text)> _answer;

    /// <param name="answer">
    /// Returns status and body (or redirect address) for a path. Not called for pictures, which the server always sends.
    /// </param>
    public PromotionServer(Func<string, (int Status, string Text)> answer)
    {
        _answer = answer;
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Address = $"http://localhost:{((IPEndPoint)probe.LocalEndpoint).Port}";
        }
        _listener.Prefixes.Add(Address + "/");
        _listener.Start();
        // Runs on another thread. On the game's own thread, the server would stop with the run, perhaps in the middle of an answer.
        _ = Task.Run(Serve);
    }

    public string Address { get; }

    /// <summary>Path and body of each request.</summary>
    public List<string> Requests { get; } = [];

    public int Count(string path)
    {
        lock (Requests)
            return Requests.Count(request => request.StartsWith(path, StringComparison.Ordinal));
    }

    public void Dispose() => _listener.Close();

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                var context = await _listener.GetContextAsync();
                var body = await new StreamReader(context.Request.InputStream).ReadToEndAsync();
                lock (Requests)
                    Requests.Add(context.Request.RawUrl + " " + body);
                var (status, text) = _answer(context.Request.Url!.AbsolutePath);
                context.Response.StatusCode = status;
                if (status == 302)
                    context.Response.RedirectLocation = text;
                var isPicture = context.Request.Url.AbsolutePath.EndsWith(".png", StringComparison.Ordinal);
                context.Response.Close(isPicture ? Picture : Encoding.UTF8.GetBytes(text), willBlock: true);
            }
        }
        catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
        {
            // The test is over.
        }
    }
}
