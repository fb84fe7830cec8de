namespace Stage;

public static class EngineObjectExtensions
{
    /// <summary>Returns null for a destroyed object, so that ?. and ?? work with it.</summary>
    public static T? OrNone<T>(this T? target) where T : EngineObject => target == null ? null : target;
}
