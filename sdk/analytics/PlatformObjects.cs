using Palvane.Utility;

namespace Palvane.Firebase;

/// <summary>Creates the program's implementation of an external service.</summary>
internal static class PlatformObjects
{
    public static T Create<T>(string missing) where T : class
    {
        var type = ReflectionUtility.GetInheritingTypes(typeof(T)).FirstOrDefault() ?? throw new InvalidOperationException(missing);
        var created = (T)ReflectionUtility.CreateInstance(type)!;
        Log.InfoFormat("Created: {0}", created.GetType());
        return created;
    }
}
