namespace Game;

/// <summary>
/// Reads the sequence in which the publisher's other games are advertised. The publisher sets this sequence by a remote value.
/// </summary>
internal static class RemoteAppOrder
{
    /// <param name="mark">Text at the start of the log line for an unknown game.</param>
    public static void Read(string key, string mark, List<DisplayAppEnumType> order)
    {
        foreach (var name in RemoteValue.GetSplitParameters(';', key, ""))
        {
            if (!Enum.TryParse(name, ignoreCase: true, out DisplayAppEnumType app))
                EngineLog.Error($"{mark} Cross Promo order: \"{name}\" is none of the publisher's games.");
            else if (app != DisplayAppEnumType.NONE && !order.Contains(app))
                order.Add(app);
        }
    }
}
