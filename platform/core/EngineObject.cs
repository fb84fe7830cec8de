using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>Base class of everything that the platform layer can destroy. A destroyed object equals null.</summary>
public abstract class EngineObject
{
    internal static int CurrentRun;

    /// <summary>The copy of this object. Only set while a tree of objects is being copied.</summary>
    internal EngineObject? Twin;

    private readonly int _run = CurrentRun;
    private bool _destroyed;

    public virtual string Name { get; set; } = "";

    internal bool Gone
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get => _destroyed || _run != CurrentRun;
    }

    internal void MarkGone() => _destroyed = true;

    public static bool operator ==(EngineObject? a, EngineObject? b)
    {
        if (ReferenceEquals(a, b))
            return true;
        if (a is null)
            return b!.Gone;
        return b is null && a.Gone;
    }

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);

    public sealed override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    public override string ToString() => Gone ? "none" : $"{Name} ({GetType().Name})";

    /// <summary>
    /// Destroys an object, at once or after the given number of seconds. A destroyed object equals null. Its methods OnDisabled and
    /// OnDestroyed are called at the end of the frame.
    /// </summary>
    public static void Destroy(EngineObject? target, double seconds = 0)
    {
        if (target == null)
            return;
        if (seconds > 0)
            Destruction.Later(target, seconds);
        else
            Destruction.Now(target);
    }

    /// <summary>
    /// Copies a scene object with all its descendants. For a component, copies the whole object and returns the copy of the component.
    /// </summary>
    public static T Copy<T>(T original, Transform? parent = null) where T : EngineObject =>
        Copier.Copy(original, parent, null);

    public static T Copy<T>(T original, Vector3 position, Quaternion rotation) where T : EngineObject =>
        Copier.Copy(original, null, (position, rotation));

    /// <summary>Called when an asset is destroyed, for example to free its memory on the graphics card.</summary>
    internal virtual void Released()
    {
    }
}
