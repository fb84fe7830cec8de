namespace GameContent;

/// <summary>
/// What a level has that no other has. The menu says it, and so do the first runs there, if they have nothing else to tell.
/// </summary>
internal sealed class LevelAim : Component
{
    /// <summary>The text that tells it.</summary>
    public string key = "";

    protected override void OnFirstFrame()
    {
        foreach (var note in Search.All<LevelAimNote>(inactive: true))
            if (Levels.IsProduct || note.panel == null)
                note.Tell(key);
    }
}
