namespace Stage;

/// <summary>All objects with a certain type or name, kept for repeated searches. Destroyed objects are removed from time to time.</summary>
internal sealed class SearchList
{
    public readonly List<EngineObject> Items = [];
    private int _gone;

    public void Add(EngineObject item) => Items.Add(item);

    public void Lost()
    {
        if (++_gone > 16 + Items.Count / 2)
            Sweep();
    }

    public void Sweep()
    {
        if (_gone == 0)
            return;
        Items.RemoveAll(static item => item.Gone);
        _gone = 0;
    }
}
