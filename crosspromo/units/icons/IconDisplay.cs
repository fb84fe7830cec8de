namespace Palvane.CrossPromo;

/// <summary>Loads the picture of one icon.</summary>
public class IconDisplay
{
    private Texture? tex;
    private bool isUnloaded;

    /// <param name="displayed">Called in a later frame: whether there is a picture.</param>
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
        var reading = File.ReadAllBytesAsync(assetPath);
        do
        {
            yield return null;
        }
        while (!reading.IsCompleted);
        if (isUnloaded)
            yield break;
        if (reading.IsCompletedSuccessfully)
        {
            var picture = new Texture(4, 4);
            if (picture.Decode(reading.Result))
                tex = picture;
            else
                EngineObject.Destroy(picture);
        }
        displayed(tex != null);
    }
}
