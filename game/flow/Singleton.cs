namespace Game;

/// <summary>One plain object for the whole process.</summary>
public abstract class Singleton<T> where T : class, new()
{
    public static T Instance { get; } = new();
}
