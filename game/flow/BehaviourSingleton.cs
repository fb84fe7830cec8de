namespace Game;

/// <summary>Base of the components of which a scene holds one. Found lazily, and anew after every reload.</summary>
public abstract class BehaviourSingleton<T> : Component where T : BehaviourSingleton<T>
{
    private static T? _instance;

    /// <summary>Searches on every call while none exists; does not see deactivated objects that were never created.</summary>
    public static T? Instance => SceneSingleton.Find(ref _instance);

    public static bool IsInstanceExists => Instance is not null;

    /// <summary>Whether a live one is known already. Never searches.</summary>
    public static bool IsInstanceNotNull => _instance != null;

    /// <summary>Deriving classes with a created step of their own run this one first.</summary>
    protected override void OnCreated()
    {
        if (_instance == null)
            _instance = (T)this;
    }
}
