namespace Zentrik.HyperCasual.StandIns;

/// <summary>Reads remote values from a packaged text with one "key = value" per line.</summary>
internal sealed class RemoteValueStore(string path) : StandIn("remote values")
{
    protected override object? Answer(string method, object?[] arguments)
    {
        switch (method, arguments)
        {
            case ("initialize", _):
                Later(() => Listener?.Receive("InitializeSucceeded"));
                return null;
            case ("fetch", _):
                Later(() => Listener?.Receive("FetchSucceeded"));
                return null;
            case ("getConfigEntries", _):
                return new Entries(Read());
            default:
                return base.Answer(method, arguments);
        }
    }

    private List<KeyValuePair<string, string>> Read()
    {
        // Starts with an empty patch of the framework's configuration, in case the text contains none.
        List<KeyValuePair<string, string>> entries = [new("CORE_CONFIG_DIFF", "")];
        foreach (var line in (ContentStore.Load<TextAsset>(path)?.Text ?? "").Split('\n'))
        {
            var equals = line.IndexOf('=');
            if (equals > 0 && !line.StartsWith('#'))
                entries.Add(new(line[..equals].Trim(), line[(equals + 1)..].Trim()));
        }
        return entries;
    }

    private sealed class Entries(List<KeyValuePair<string, string>> entries) : NativeObject
    {
        protected override object? Answer(string method, object?[] arguments) => (method, arguments) switch
        {
            ("size", _) => entries.Count,
            ("get", [int index]) => entries[index],
            _ => null,
        };
    }
}
