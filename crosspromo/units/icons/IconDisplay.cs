namespace Palvane.CrossPromo;

/// <summary>Loads the picture of one icon.</summary>
public class IconDisplay
{
    private Texture? tex;
    private bool isUnloaded;

    /// <param name="displayed">Called in a later frame, with true if the picture could be loaded.</param>
    public IconDisplay(IBehaviourHostService host, string id, string assetPath, Action<bool> displayed)
    {
        Id = id;
        host.StartRoutine(LoadSpriteFromStorage(assetPath, displayed));
    }

    public string Id { get; }

    public bool IsReady => tex != null;

    public Texture? Tex
    {
        get
        {
            if (tex == null)
                Log.Warning("Texture has not been loaded yet.");
            return tex;
        }
    }

    public void Unload()
    {
        isUnloaded = true;
        if (tex != null)
            EngineObject.Destroy(tex);
    }

    private IEnumerator LoadSpriteFromStorage(string assetPath, Action<bool> displayed)
    {
        // Reads the picture on another thread, because large ones take time. The icon must not be visible before its picture is complete.
        var picture = new Texture(4, 4);
        var reading = Task.Run(() => picture.Decode(File.ReadAllBytes(assetPath)));
        do
        {
            yield return null;
        }
        while (!reading.IsCompleted);
        if (reading is { IsCompletedSuccessfully: true, Result: true } && !isUnloaded)
            tex = picture;
        else
            EngineObject.Destroy(picture);
        if (!isUnloaded)
            displayed(tex != null);
    }
}
