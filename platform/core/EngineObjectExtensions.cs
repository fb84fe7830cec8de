namespace Stage;

public static class EngineObjectExtensions
{
    /// <summary>A real null for a destroyed object, so that ?. and ?? see it.</summary>
    public static T? OrNone<T>(this T? target) where T : EngineObject => target == null ? null : target;
}
