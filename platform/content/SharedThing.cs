namespace Stage;

/// <summary>
/// An object, such as a mesh or a texture, that is created once and then found by its name. Most scenes have their own meshes, so a mesh is
/// released when no scene has asked for it for a while.
/// </summary>
internal sealed class SharedThing(object thing, int load)
{
    /// <summary>
    /// A mesh is kept until this many scenes in a row have not used it, so a player who soon returns to a scene does not have to wait for
    /// its meshes.
    /// </summary>
    private const int KeptLoads = 3;

    private object? _held = thing;

    /// <summary>Finds the object after its release, as long as it has not been garbage-collected.</summary>
    private WeakReference? _left;

    private int _askedAt = load;

    /// <summary>Returns the object and notes when it was requested. Returns null if it was destroyed or removed from memory.</summary>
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
