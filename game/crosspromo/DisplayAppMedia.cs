namespace Game;

/// <summary>Pictures or videos that promote one app.</summary>
public abstract class DisplayAppMedia<T> where T : EngineObject
{
    public T?[] resources = [];

    private int lastIndex = -1;
    private bool resourcesWasChecked;

    public bool IsAvailable
    {
        get
        {
            CheckResources();
            return resources.Length > 0;
        }
    }

    /// <summary>Returns a random picture or video, never the same one twice in a row if there are several.</summary>
    protected T? GetRandom()
    {
        CheckResources();
        if (resources.Length < 2)
            return resources.Length == 0 ? null : resources[0];
        var index = Chance.Range(0, lastIndex < 0 ? resources.Length : resources.Length - 1);
        if (lastIndex >= 0 && index >= lastIndex)
            index++;
        lastIndex = index;
        return resources[index];
    }

    private void CheckResources()
    {
        if (resourcesWasChecked)
            return;
        resourcesWasChecked = true;
        resources = Array.FindAll(resources, static resource => resource != null);
    }
}
