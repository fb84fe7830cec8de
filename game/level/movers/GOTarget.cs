namespace Game;

/// <summary>A position that other components find by its key.</summary>
public sealed class GOTarget : Component
{
    public string key = "";

    public static Transform? FindTarget(string key)
    {
        foreach (var target in Search.All<GOTarget>(inactive: true))
            if (target.key == key)
                return target.Transform;
        return null;
    }
}
