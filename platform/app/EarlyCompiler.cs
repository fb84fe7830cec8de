using System.Reflection;
using System.Runtime.CompilerServices;
using Jitter2;

namespace Stage;

/// <summary>Compiles methods beside the main thread before they are needed: the first crash of a session must not wait for it.</summary>
public sealed class EarlyCompiler
{
    private const BindingFlags All =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;

    /// <summary>A generic method may call itself with ever longer types.</summary>
    private const int MostCalls = 12;

    /// <summary>A call of the metadata's own table of methods is never one of a generic method with its types.</summary>
    private const int PlainCall = 0x06;

    private readonly HashSet<(Module, int)> _calls = [];
    private readonly HashSet<nint> _found = [];
    private readonly Stack<(MethodBase Method, int Calls)> _next = [];

    /// <summary>In the order in which play needs them: a press, a crash, the ways of a place, what speaks up at a load. Answers the thread that does it.</summary>
    public static Thread Begin(Assembly game, Assembly content, params ReadOnlySpan<Assembly> services)
    {
        Assembly[] all = [game, typeof(World).Assembly, typeof(EarlyCompiler).Assembly, content, .. services];
        var thread = new Thread(() => Array.ForEach(all, new EarlyCompiler().Compile)) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Compiler" };
        thread.Start();
        return thread;
    }

    internal void Compile(Assembly assembly) => Array.ForEach(assembly.GetTypes(), Compile);

    internal void Compile(Type type)
    {
        if (type.ContainsGenericParameters)
            return;
        foreach (var member in type.GetMembers(All))
            if (member is MethodBase method)
                Add(method, 0);
        while (_next.TryPop(out var next))
            Compile(next.Method, next.Calls);
    }

    private void Add(MethodBase method, int calls)
    {
        // The runtime brings the methods of delegates and arrays itself.
        if (!method.IsAbstract && !method.ContainsGenericParameters && method.DeclaringType is { IsArray: false } type && !type.IsAssignableTo(typeof(Delegate)))
            _next.Push((method, calls));
    }

    private void Compile(MethodBase method, int calls)
    {
        try
        {
            var ofType = method.DeclaringType!.GetGenericArguments();
            var own = method.IsGenericMethod ? method.GetGenericArguments() : [];
            // Without an address those that only an interface can call would be passed over: all routines.
            method.MethodHandle.GetFunctionPointer();
            RuntimeHelpers.PrepareMethod(method.MethodHandle, Array.ConvertAll([.. ofType, .. own], static type => type.TypeHandle));
            if (calls < MostCalls && method.GetMethodBody()?.GetILAsByteArray() is { } code)
                FindGeneric(method.Module, code, ofType, own, calls);
        }
        catch (Exception)
        {
            // Made for other systems, or left out of what was published: nobody calls it here, and the game must not end by what only hurries it.
        }
    }

    /// <summary>A generic method is compiled for each kind of types that it is called with.</summary>
    private void FindGeneric(Module module, byte[] code, Type[] ofType, Type[] own, int calls)
    {
        foreach (var call in MethodCalls.Of(code))
        {
            if (call >> 24 == PlainCall || ofType.Length + own.Length == 0 && !_calls.Add((module, call)))
                continue;
            var called = module.ResolveMethod(call, ofType, own)!;
            if ((called.IsGenericMethod || called.DeclaringType is { IsGenericType: true }) && _found.Add(called.MethodHandle.Value))
                Add(called, calls + 1);
        }
    }
}
