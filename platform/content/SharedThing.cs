namespace Stage;

/// <summary>
/// Made once and kept by its name. Meshes, of which each place has its own, are let go when no scene asks for them any more.
/// </summary>
internal sealed class SharedThing(object thing, int load)
{
    /// <summary>So many loads a mesh outlives the last one that asked for it: who goes back and forth finds it made.</summary>
    private const int KeptLoads = 3;

    private object? _held = thing;

    /// <summary>A template may go on showing it, and whoever asks again gets the same.</summary>
    private WeakReference? _left;

    private int _askedAt = load;

    /// <summary>None: it was destroyed, or is gone from memory.</summary>
    public object? Ask(int now)
    {
        _askedAt = now;
        _held ??= _left?.Target;
        return Held;
    }

    public object? Held => _held is EngineObject { Gone: true } ? null : _held;

    public void Age(int now)
    {
        if (now <= _askedAt + KeptLoads || _held is not (Mesh or Mesh[]))
            return;
        _left = new WeakReference(_held);
        _held = null;
    }
}
