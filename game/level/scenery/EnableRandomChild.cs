namespace Game;

public sealed class EnableRandomChild : Component
{
    private const string TrashName = "[EnableRandomChild] [Trash]";

    private static SceneObject? _trash;

    public bool bypassFirstChild;

    /// <summary>Number of children to choose from, or -1 for all.</summary>
    public int includeOnlyFirstXChilds = -1;

    public bool shuffleOnEnable;

    public bool runOnAwake;
    public bool destroyUnusedChilds;

    protected override void OnCreated()
    {
        if (!shuffleOnEnable && runOnAwake)
            Pick();
    }

    protected override void OnEnabled()
    {
        if (shuffleOnEnable && !destroyUnusedChilds)
            Pick();
    }

    protected override void OnFirstFrame()
    {
        if (!shuffleOnEnable && !runOnAwake)
            Pick();
    }

    private void Pick()
    {
        var children = Transform.Children;
        var start = bypassFirstChild ? 1 : 0;
        var end = includeOnlyFirstXChilds >= 0 ? Math.Min(includeOnlyFirstXChilds + start, children.Length) : children.Length;
        var chosen = Chance.Range(start, end);
        for (var i = start; i < end; i++)
        {
            children[i].Object.SetActive(i == chosen);
            if (destroyUnusedChilds && i != chosen)
                children[i].SetParent(Trash().Transform);
        }
    }

    /// <summary>
    /// Returns the shared parent to which unused objects are moved. They are not destroyed, because that would take time when a level
    /// starts.
    /// </summary>
    private static SceneObject Trash()
    {
        if (_trash == null)
        {
            _trash = new SceneObject(TrashName);
            _trash.SetActive(false);
        }
        return _trash;
    }
}
