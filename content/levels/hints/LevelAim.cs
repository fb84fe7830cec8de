namespace GameContent;

/// <summary>
/// Tells players what is special about a level. The menu shows the text, and the level's first runs show it again at their start.
/// </summary>
internal sealed class LevelAim : Component
{
    /// <summary>Key of the translated text.</summary>
    public string key = "";

    protected override void OnFirstFrame()
    {
        foreach (var note in Search.All<LevelAimNote>(inactive: true))
            if (Levels.IsProduct || note.panel == null)
                note.Tell(key);
    }
}
