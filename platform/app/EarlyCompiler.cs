using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;
using Jitter2;

namespace Stage;

/// <summary>
/// Compiles methods on another thread before they are needed, so that the first crash of a session does not wait for the compiler.
/// </summary>
public sealed class EarlyCompiler
{
    /// <summary>Limits the depth, because a generic method can call itself with ever longer types.</summary>
    private const int MaxCalls = 12;

    /// <summary>Metadata token type of a non-generic method. Calls to generic methods use a different token type.</summary>
    private const int PlainCall = 0x06;

    private readonly HashSet<nint> _found = [];
    private readonly Stack<(MethodBase Method, int Calls)> _next = [];

    /// <summary>
    /// Compiles methods in the order in which a game needs them: a press, a crash, the courses, and the steps of a load. Returns the
    /// thread that does it.
    /// </summary>
    public static Thread Begin(Assembly game, Assembly content, params ReadOnlySpan<Assembly> services)
    {
        Assembly[] all = [game, typeof(World).Assembly, typeof(EarlyCompiler).Assembly, content, .. services];
        var thread = new Thread(() => Array.ForEach(all, new EarlyCompiler().Compile))
        {
            IsBackground = true,
            Priority = ThreadPriority.BelowNormal,
            Name = "Compiler",
        };
        thread.Start();
        return thread;
    }

    /// <summary>
    /// Finds methods by their numbers. Asking a type for its methods would make an object for each one, inherited ones included. The
    /// runtime keeps those objects, and the garbage collector would have to go over them in the first run.
    /// </summary>
    internal unsafe void Compile(Assembly assembly)
    {
        if (!assembly.TryGetRawMetadata(out var start, out var length))
            return;
        var reader = new MetadataReader(start, length);
        var module = assembly.ManifestModule;
        foreach (var type in reader.TypeDefinitions)
            Compile(module.ModuleHandle, reader, reader.GetTypeDefinition(type));
        for (var row = 1; row <= reader.GetTableRowCount(TableIndex.MethodSpec); row++)
            Find(module, MetadataTokens.GetToken(MetadataTokens.MethodSpecificationHandle(row)));
        foreach (var member in reader.MemberReferences)
            if (
                reader.GetMemberReference(member) is { Parent.Kind: HandleKind.TypeSpecification } called
                && called.GetKind() == MemberReferenceKind.Method
            )
                Find(module, MetadataTokens.GetToken(member));
    }

    private static void Compile(ModuleHandle module, MetadataReader reader, in TypeDefinition type)
    {
        if (type.GetGenericParameters().Count > 0)
            return;
        foreach (var number in type.GetMethods())
        {
            // The runtime creates the methods of delegates itself.
            var method = reader.GetMethodDefinition(number);
            if (
                (method.Attributes & MethodAttributes.Abstract) != 0
                || (method.ImplAttributes & MethodImplAttributes.Runtime) != 0
                || method.GetGenericParameters().Count > 0
            )
                continue;
            try
            {
                Compile(module.ResolveMethodHandle(MetadataTokens.GetToken(number)), null);
            }
            catch (Exception)
            {
                // Some methods were made for other systems, or left out of the published program. Nothing calls them here, and compiling
                // early must not end the game.
            }
        }
    }

    private static void Compile(RuntimeMethodHandle method, RuntimeTypeHandle[]? types)
    {
        // Asking for the address also compiles methods that are only called through an interface, such as all routines.
        method.GetFunctionPointer();
        RuntimeHelpers.PrepareMethod(method, types);
    }

    /// <summary>
    /// Compiles a generic method that is called somewhere, and the generic methods that it calls. They are compiled separately for each
    /// set of type arguments.
    /// </summary>
    private void Find(Module module, int call)
    {
        try
        {
            Add(module.ResolveMethod(call)!, 1);
            while (_next.TryPop(out var next))
                Compile(next.Method, next.Calls);
        }
        catch (Exception)
        {
            // Skipped: only the generic caller of this method knows its type arguments.
        }
    }

    private void Add(MethodBase method, int calls)
    {
        if ((method.IsGenericMethod || method.DeclaringType is { IsGenericType: true }) && _found.Add(method.MethodHandle.Value)
            && !method.IsAbstract && !method.ContainsGenericParameters && !method.DeclaringType!.IsAssignableTo(typeof(Delegate)))
            _next.Push((method, calls));
    }

    private void Compile(MethodBase method, int calls)
    {
        try
        {
            var ofType = method.DeclaringType!.GetGenericArguments();
            var own = method.IsGenericMethod ? method.GetGenericArguments() : [];
            Compile(method.MethodHandle, Array.ConvertAll([.. ofType, .. own], static type => type.TypeHandle));
            if (calls >= MaxCalls || method.GetMethodBody()?.GetILAsByteArray() is not { } code)
                return;
            foreach (var call in MethodCalls.Of(code))
                if (call >> 24 != PlainCall)
                    Add(method.Module.ResolveMethod(call, ofType, own)!, calls + 1);
        }
        catch (Exception)
        {
            // Skipped: only the generic caller of this method knows its type arguments.
        }
    }
}
