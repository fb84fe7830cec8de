using Palvane.Utility;

namespace Palvane.Firebase;

/// <summary>Finds and creates the class that implements an interface to an external service such as Firebase.</summary>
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
