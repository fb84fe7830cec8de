namespace GameContent;

/// <summary>
/// Tells players what is special about a level: on the menu, and during the first runs if there is nothing else to tell.
/// </summary>
internal sealed class LevelAim : Component
{
    /// <summary>Key of the text.</summary>
    public string key = "";

    protected override void OnFirstFrame()
    {
        foreach (var note in Search.All<LevelAimNote>(inactive: true))
            if (Levels.IsProduct || note.panel == null)
                note.Tell(key);
    }
}
