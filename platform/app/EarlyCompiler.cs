using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;
using Jitter2;

namespace Stage;

/// <summary>
/// Compiles methods on another thread before they are needed. Otherwise, the game would stutter when the vehicle first crashes.
/// </summary>
public sealed class EarlyCompiler
{
    /// <summary>
    /// Maximum depth to which calls between generic methods are followed. Without a limit, the search might never end, because a generic
    /// method can call itself with ever longer types.
    /// </summary>
    private const int MaxCalls = 12;

    /// <summary>Metadata token type of a non-generic method. Calls to generic methods use a different token type.</summary>
    private const int PlainCall = 0x06;

    private readonly HashSet<nint> _found = [];
    private readonly Stack<(MethodBase Method, int Calls)> _next = [];

    /// <summary>Starts and returns a thread that compiles the methods of these assemblies. The game's assembly comes first.</summary>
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
    /// Compiles all methods of an assembly. They are found by their numbers in its metadata, because reflection would create an object for
    /// each method, and these objects would slow the garbage collector down.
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
            // Skips methods that can't be compiled here. Generic methods lack their type arguments. Abstract methods and the methods of
            // delegates have no code.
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
                // Ignores methods that can't be compiled, such as those made for other systems. Nothing calls them.
            }
        }
    }

    private static void Compile(RuntimeMethodHandle method, RuntimeTypeHandle[]? types)
    {
        // Asks for the method's address first, because PrepareMethod alone skips methods that are only called through an interface.
        method.GetFunctionPointer();
        RuntimeHelpers.PrepareMethod(method, types);
    }

    /// <summary>
    /// Compiles a generic method that the module calls, and the generic methods that this method calls itself. A generic method is compiled
    /// separately for each set of type arguments.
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
            // Skips the called method. If the calling method is generic, the type arguments of the called one may be unknown here.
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
            // Ignores methods that can't be compiled in advance. They are compiled when they are first called.
        }
    }
}
