namespace Game;

/// <summary>
/// Base of components that exist once per scene. The instance is found at the first access, and again after every reload.
/// </summary>
public abstract class BehaviourSingleton<T> : Component where T : BehaviourSingleton<T>
{
    private static T? _instance;

    /// <summary>
    /// The only instance, or null. While it is null, every access searches the scenes, but not for objects that were never active.
    /// </summary>
    public static T? Instance => SceneSingleton.Find(ref _instance);

    public static bool IsInstanceExists => Instance is not null;

    /// <summary>Whether an instance is already known. Never searches.</summary>
    public static bool IsInstanceNotNull => _instance != null;

    /// <summary>Makes this component the instance, unless there is one. A derived class that overrides this must call it first.</summary>
    protected override void OnCreated()
    {
        if (_instance == null)
            _instance = (T)this;
    }
}
