namespace GameContent;

/// <summary>
/// Tells players what is special about a level. The text appears in the menu. During the level's first runs it also appears if there is no
/// other message.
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
