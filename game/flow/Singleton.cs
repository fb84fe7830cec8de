namespace Game;

/// <summary>Base of plain objects that exist once per process.</summary>
public abstract class Singleton<T> where T : class, new()
{
    public static T Instance { get; } = new();
}
