/*
 * Keeps the running players sorted by Serial and advances them in that order. Advance walks a copy
 * of the list, so the code it runs can add or remove players; one added meanwhile waits for the
 * next call.
 */
namespace Stage;

/// <summary>All clip players that are running, in order of creation.</summary>
internal static class ClipPlayers
{
    private static readonly List<ClipPlayer> Running = [];
    private static readonly List<ClipPlayer> Moving = [];

    public static void Add(ClipPlayer player)
    {
        var at = Running.Count;
        // With serials 1, 2 and 5, a player with 3 goes to index 2.
        while (at > 0 && Running[at - 1].Serial > player.Serial)
            at--;
        Running.Insert(at, player);
    }

    public static void Remove(ClipPlayer player) => Running.Remove(player);

    public static void Advance()
    {
        if (Running.Count == 0)
            return;
        Moving.AddRange(Running);
        foreach (var player in Moving)
        {
            // The copy can still contain a player that stopped earlier in this pass.
            if (!player.Running)
                continue;
            try
            {
                player.Advance(Time.Delta);
            }
            catch (Exception error)
            {
                EngineLog.Failure(player, error);
            }
        }
        Moving.Clear();
    }

    public static void Reset() => Running.Clear();
}
