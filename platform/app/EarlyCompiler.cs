using System.Reflection;
using System.Runtime.CompilerServices;
using Jitter2;

namespace Stage;

/// <summary>Compiles methods beside the main thread before they are needed: the first crash of a session must not wait for it.</summary>
public static class EarlyCompiler
{
    private const BindingFlags All =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;

    /// <summary>This layer and what it stands on come first.</summary>
    public static void Begin(params Assembly[] assemblies)
    {
        Assembly[] all = [typeof(EarlyCompiler).Assembly, typeof(World).Assembly, .. assemblies];
        new Thread(() => Array.ForEach(all, Compile)) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Compiler" }.Start();
    }

    private static void Compile(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            // The runtime brings the methods of delegates itself.
            if (type.ContainsGenericParameters || type.IsAssignableTo(typeof(Delegate)))
                continue;
            foreach (var member in type.GetMembers(All))
                if (member is MethodBase { IsAbstract: false, ContainsGenericParameters: false } method)
                    Compile(method);
        }
    }

    private static void Compile(MethodBase method)
    {
        try
        {
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        catch (Exception error) when (error is PlatformNotSupportedException or TypeLoadException or FileNotFoundException)
        {
            // Made for other systems; nobody calls it here.
        }
    }
}
