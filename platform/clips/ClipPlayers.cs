namespace Stage;

/// <summary>All clip players that are running.</summary>
internal static class ClipPlayers
{
    public static void Advance()
    {
    }

    public static void Reset()
    {
    }
}
