/*
 * Turns type names into types and back, and answers questions about types, all on the basis of one
 * replaceable table. A lookup removes version details, tries the name as it stands, then tries it
 * as a former name, and at last resolves each generic argument separately and starts again with
 * the new name. GetStrippedTypeName writes the form that these lookups read, "Type, Module". The
 * table is made from FrameworkModules on first use unless SetModules came first, and former names
 * live inside it, so SetModules and Reset drop those added by AddFormerTypeName.
 */
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;

namespace Palvane.Utility;

/// <summary>
/// Lists all types and finds them by name. The program provides them in one table, because the start order of services depends on it
/// and reflection guarantees no order.
/// </summary>
public static partial class ReflectionUtility
{
    // Maximum length of a type name. Names come from documents, and each bracket of a generic name needs a recursive call.
    private const int MaximumNameLength = 2048;

    /// <summary>
    /// Guards the reference to the table, which is replaced as a whole and not refilled.
    /// </summary>
    private static readonly Lock Gate = new();
    private static Table? _table;

    /// <summary>True while the program is starting and has not provided its types yet.</summary>
    internal static bool AwaitsModules { get; set; }

    /// <summary>Replaces the table of known types. Until this is called, only the framework's own types are known.</summary>
    public static void SetModules(IEnumerable<ModuleTypes> modules)
    {
        // Built before the lock is taken, so a failure here leaves the previous table in place.
        var table = new Table(modules);
        lock (Gate)
            _table = table;
        AwaitsModules = false;
    }

    /// <summary>
    /// Keeps the order of the table, because the types are held in an ordered dictionary.
    /// </summary>
    public static IReadOnlyCollection<Type> GetAllTypes() => Known.Types.Values;

    private static Table Known
    {
        get
        {
            lock (Gate)
                return _table ??= new Table(FrameworkModules.All);
        }
    }

    /// <summary>
    /// The table's keys are full names without a module. Names with a module, arrays and closed
    /// generic types are therefore left to FindByPlatform.
    /// </summary>
    public static Type? GetType(string fullName) => Known.Types.GetValueOrDefault(fullName) ?? Known.FindByPlatform(fullName);

    public static bool TryGetType(string fullName, out Type? type) => (type = GetType(fullName)) is not null;

    /// <summary>Finds a type by its name. Also accepts earlier names, names with a module, arrays and generic types.</summary>
    public static Type? GetTypeIncludingFormerNames(string? typeName)
    {
        // A missing or overlong name counts as unknown and gives null, not an exception.
        if (string.IsNullOrEmpty(typeName) || typeName.Length > MaximumNameLength)
            return null;
        var stripped = StripAssemblyFullyQualifiedTypeName(typeName);
        var (typePart, module) = SplitModule(stripped);
        // A name with a module skips the direct table lookup, so that FindIn can check the module
        // as well.
        var type = module.Length > 0 ? Known.FindByPlatform(stripped) : GetType(stripped);
        if (type is not null)
            return type;
        // A name that ends in "]]" has generic arguments but no module behind them, such as
        // "Box`1[[Item, Core]]". It is reported as an error, while "Box`1[[Item, Core]], Core"
        // goes on to the search by former names.
        if (!stripped.EndsWith("]]", StringComparison.Ordinal))
            return FindByFormerName(typePart, module);
        Exceptions.Throw(new ArgumentException(
            $"Invalid type name exception for type '{typeName}'. Generic types names are required to have assembly name specified"));
        return null;
    }

    public static void AddFormerTypeName(Type type, string previousName) => AddFormerTypeName(GetStrippedTypeName(type), previousName);

    /// <summary>
    /// The previous name is stored as given and must be unique, because Add throws for a key that
    /// exists. Lookups build the key without generic arity or arguments, and with the module if the
    /// requested name has one: "Old, Core" does not match an entry "Old".
    /// </summary>
    public static void AddFormerTypeName(string currentTypeName, string previousName) =>
        Known.FormerNames.Add(previousName, StripAssemblyFullyQualifiedTypeName(currentTypeName));

    /// <summary>Returns the types that derive from or implement the base type, in the order of the type table.</summary>
    public static IEnumerable<Type> GetInheritingTypes(
        Type baseType,
        bool includeAbstract = false,
        bool includeInterfaces = false,
        ModuleTypes? customAssembly = null,
        IReadOnlyCollection<Type>? excludingDerivingFrom = null,
        bool includeBaseType = false)
    {
        // The source is chosen at the call, but the filter runs only when the result is
        // enumerated.
        return (customAssembly?.Types ?? (IEnumerable<Type>)GetAllTypes()).Where(Fits);

        // Reflection reports interfaces as abstract too, so an interface passes only if
        // includeAbstract and includeInterfaces are both set.
        bool Fits(Type type) =>
            (includeAbstract || !type.IsAbstract)
            && (includeInterfaces || !type.IsInterface)
            && (includeBaseType || type != baseType)
            && InheritsOrImplements(type, baseType)
            && excludingDerivingFrom?.Any(excluded => InheritsOrImplements(type, excluded)) != true;
    }

    public static bool InheritsOrImplements(Type checkedType, Type baseType)
    {
        // IsAssignableFrom does not see an open generic class as the base of its closed forms, so
        // that case walks the base types below.
        if (!baseType.IsGenericTypeDefinition || baseType.IsInterface)
            return baseType.IsAssignableFrom(checkedType);
        // Compares definitions: a class derived from SmartProperty<int> matches SmartProperty<> at
        // the step where the walk reaches SmartProperty<int>.
        for (var type = checkedType; type is not null; type = type.BaseType)
            if (type.IsGenericType && type.GetGenericTypeDefinition() == baseType)
                return true;
        return false;
    }

    /// <summary>
    /// An unknown name gives null, because the lookup result is passed on unchecked to the overload
    /// that accepts null.
    /// </summary>
    public static object? CreateInstance(string? typeFullName, params object?[] args) =>
        CreateInstance(GetTypeIncludingFormerNames(typeFullName), args);

    /// <summary>Creates an object of a type. Data assets are created by the engine and take no arguments.</summary>
    public static object? CreateInstance(Type? type, params object?[] args)
    {
        if (type is null)
            return null;
        // For a data asset, the arguments are ignored.
        return type.IsAssignableTo(typeof(DataAsset)) ? DataAsset.Create(type) : Activator.CreateInstance(type, args);
    }

    public static T? CreateInstance<T>(params object?[] args) => (T?)CreateInstance(typeof(T), args);

    public static string StripAssemblyFullyQualifiedTypeName(string typeName) => AssemblyDetails().Replace(typeName, "");

    /// <summary>
    /// Returns the type's full name with the name of its module but without a version, so that the name stays valid in later versions.
    /// </summary>
    public static string GetStrippedTypeName(Type type)
    {
        // The element is named first and the brackets go before its module: a two-dimensional
        // array of "A, Core" becomes "A[,], Core". Arrays of arrays work by recursion.
        if (type.IsArray)
            return InsertBeforeModule(GetStrippedTypeName(type.GetElementType()!), $"[{new string(',', type.GetArrayRank() - 1)}]");
        if (!type.IsGenericType || type.IsGenericTypeDefinition)
            return $"{type.FullName}, {Known.GetModule(type)}";
        var definition = type.GetGenericTypeDefinition();
        // Each argument carries its own module and needs its own brackets, since the comma before
        // the module would otherwise look like the next argument. List<ActivityService> gives
        // "System.Collections.Generic.List`1[[Palvane.ActivityService, Core]]" plus the module of
        // the list.
        var arguments = string.Join(',', type.GetGenericArguments().Select(static argument => $"[{GetStrippedTypeName(argument)}]"));
        return $"{definition.FullName}[{arguments}], {Known.GetModule(definition)}";
    }

    /// <summary>
    /// Tests for the non-generic IList, which List&lt;T&gt; implements but the interface
    /// IList&lt;T&gt; does not extend.
    /// </summary>
    public static bool IsListOrArray(Type type) => type.IsArray || (type.IsGenericType && type.IsAssignableTo(typeof(IList)));

    public static bool IsDictionary(Type type) => type.IsGenericType && type.IsAssignableTo(typeof(IDictionary));

    public static Type GetArrayTypeElementType(Type type)
    {
        if (type.IsArray)
            return type.GetElementType()!;
        // Takes the first generic argument as the element type, so List<int> gives int.
        return IsListOrArray(type) ? type.GetGenericArguments()[0] : throw new ArgumentException("Give type is not an array type");
    }

    public static object? GetDefaultValue(Type? type)
    {
        // Reference types, void and a missing type have null as their default. The checks below
        // concern value types only.
        if (type is null || type == typeof(void) || !type.IsValueType)
            return null;
        if (type.ContainsGenericParameters)
            throw new ArgumentException(
                $"The supplied value type <{type}> contains generic parameters, so the default value cannot be retrieved"
            );
        if (!type.IsVisible)
            throw new ArgumentException(
                $"The supplied value type <{type}> is not a publicly-visible type, so the default value cannot be retrieved"
            );
        try
        {
            // Runs a struct's own parameterless constructor if it has one, so the result may
            // differ from default(T). For Nullable<T> the result is null.
            return Activator.CreateInstance(type);
        }
        catch (TargetInvocationException error)
        {
            throw new ArgumentException($"The default value of <{type}> could not be made: {error.InnerException?.Message}", error);
        }
    }

    /// <summary>All instance fields: first those of the type itself, then those of each base type.</summary>
    public static IEnumerable<FieldInfo> GetAllFieldsForType(Type? type)
    {
        // DeclaredOnly is needed because the loop visits each base type itself. Without it,
        // inherited public and protected fields would be returned repeatedly, and private fields
        // of base types are reachable only on the declaring type anyway.
        const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (; type is not null; type = type.BaseType)
            foreach (var field in type.GetFields(Declared))
                yield return field;
    }

    /// <summary>Whether the type belongs to one of the program's own assemblies.</summary>
    internal static bool IsProgramType(Type type) => Known.Assemblies.Contains(type.Assembly);

    internal static void Reset()
    {
        // The next access builds the table from FrameworkModules again.
        lock (Gate)
            _table = null;
        AwaitsModules = false;
    }

    private static (string Type, string Module) SplitModule(string stripped)
    {
        // The last comma separates the module only if no closing bracket follows it. "A, Core"
        // splits into "A" and "Core", while "A[,]" and "Box`1[[Item, Core]]" stay whole with an
        // empty module.
        var comma = stripped.LastIndexOf(',');
        return comma >= 1 && stripped.IndexOf(']', comma) < 0 ? (stripped[..comma], stripped[(comma + 1)..].Trim()) : (stripped, "");
    }

    private static Type? FindByFormerName(string typePart, string module)
    {
        var isArray = typePart.EndsWith("[]", StringComparison.Ordinal);
        if (isArray)
            typePart = typePart[..^2];
        // Cuts "Old`1[[Item, Core]]" into the base name "Old" and the arguments "`1[[Item,
        // Core]]", since former names are registered without the arity.
        var tick = typePart.IndexOf('`');
        var baseName = tick < 0 ? typePart : typePart[..tick];
        var arguments = tick < 0 ? "" : typePart[tick..];
        var key = module.Length > 0 ? $"{baseName}, {module}" : baseName;
        // The type itself was not renamed, but one of its generic arguments may have been.
        if (!Known.FormerNames.TryGetValue(key, out var current))
            return arguments.Length > 0 ? TryMappingGenericType(key, arguments) : null;
        // The current name may already contain an arity. CreateGenericTypeName cuts it off and
        // puts the requested arguments in its place, before the module.
        if (arguments.Length > 0)
            current = CreateGenericTypeName(current, arguments);
        if (isArray)
            current = InsertBeforeModule(current, "[]");
        return SplitModule(current).Module.Length > 0 ? Known.FindByPlatform(current) : GetType(current);
    }

    private static string CreateGenericTypeName(string name, string arguments)
    {
        var (type, module) = SplitModule(name);
        var tick = type.IndexOf('`');
        var generic = (tick < 0 ? type : type[..tick]) + arguments;
        return module.Length > 0 ? $"{generic}, {module}" : generic;
    }

    /// <summary>Finds a generic type. Each type argument is looked up separately, because any of them may have an earlier name.</summary>
    private static Type? TryMappingGenericType(string name, string arguments)
    {
        var names = ParseGenericArguments(arguments);
        if (names.Count == 0)
        {
            Log.ErrorFormat("Invalid generic arguments format for type '{0}'. Passed arguments string was: '{1}'", name, arguments);
            return null;
        }
        List<string> current = [];
        foreach (var argument in names)
        {
            if (GetTypeIncludingFormerNames(argument) is not { } type)
            {
                Log.ErrorFormat("Unknown type '{0}' while resolving generic type.", argument);
                return null;
            }
            current.Add($"[{GetStrippedTypeName(type)}]");
        }
        // Rebuilds the argument list from the resolved types, in the same form that
        // GetStrippedTypeName writes.
        var mapped = $"`{names.Count}[{string.Join(',', current)}]";
        // Equal text means that the arguments were already current and the type itself is unknown.
        // Returning null here ends the recursion, since a second pass would produce the same text
        // again.
        return mapped == arguments ? null : GetTypeIncludingFormerNames(CreateGenericTypeName(name, mapped));
    }

    internal static List<string> ParseGenericArguments(string text)
    {
        // "`2[[A, M],[B, N]]" gives "A, M" and "B, N". Text outside the inner brackets, such as
        // the arity and the separating comma, is dropped because no builder exists there.
        List<string> result = [];
        StringBuilder? current = null;
        var depth = 0;
        foreach (var character in text)
        {
            // Depth 2 opens an argument. Deeper brackets belong to a nested generic type or an
            // array and are copied into the argument.
            if (character == '[' && ++depth == 2)
            {
                current = new StringBuilder();
                continue;
            }
            if (character == ']' && depth-- >= 2)
            {
                if (current is null)
                {
                    Log.ErrorFormat("'{0}' is not a valid generic arguments format.", text);
                    continue;
                }
                // Back at depth 1, the argument is complete. The resulting text may itself be
                // generic and is resolved recursively by the caller.
                if (depth == 1)
                {
                    result.Add(current.ToString());
                    current = null;
                    continue;
                }
            }
            current?.Append(character);
        }
        return result;
    }

    private static string InsertBeforeModule(string name, string text)
    {
        var (type, module) = SplitModule(name);
        return module.Length > 0 ? $"{type}{text}, {module}" : type + text;
    }

    /// <summary>
    /// Removes version, culture and key token wherever they occur, also inside generic arguments,
    /// and keeps the module name.
    /// </summary>
    [GeneratedRegex(@", ((Culture|PublicKeyToken)=\w*)|(, Version=\d+.\d+.\d+.\d+)")]
    private static partial Regex AssemblyDetails();

    private sealed class Table
    {
        private readonly Dictionary<Type, string> _modules = [];
        /// <summary>
        /// Links module names to assemblies, so that "X, Core" is also found if X is not listed but
        /// lives in an assembly that holds a type of Core.
        /// </summary>
        private readonly HashSet<(string Module, Assembly Assembly)> _moduleAssemblies = [];
        private readonly Lazy<Dictionary<string, string>> _formerNames;

        public Table(IEnumerable<ModuleTypes> modules)
        {
            foreach (var module in modules)
            {
                foreach (var type in module.Types)
                {
                    // The first entry wins for a type listed twice, both for its position and for
                    // its module name.
                    Types.TryAdd(type.FullName!, type);
                    _modules.TryAdd(type, module.Name);
                    _moduleAssemblies.Add((module.Name, type.Assembly));
                    Assemblies.Add(type.Assembly);
                }
            }
            // Attributes are read only when a former name is first needed. Most lookups succeed
            // without them.
            _formerNames = new(ReadFormerNames);
        }

        public OrderedDictionary<string, Type> Types { get; } = [];

        public HashSet<Assembly> Assemblies { get; } = [typeof(ReflectionUtility).Assembly];

        public Dictionary<string, string> FormerNames => _formerNames.Value;

        /// <summary>
        /// A type outside the table gets the simple name of its assembly.
        /// </summary>
        public string GetModule(Type type) => _modules.GetValueOrDefault(type) ?? type.Assembly.GetName().Name!;

        /// <summary>Searches for a type in the program's assemblies and the class library. Loads no other assembly.</summary>
        public Type? FindByPlatform(string name)
        {
            string? module = null;
            try
            {
                // The platform parses the name, including arrays and generic arguments, and calls
                // the two delegates for each type in it.
                return Type.GetType(
                    name,
                    assembly =>
                    {
                        // Module names need not be assembly names, so the name is only remembered.
                        // The returned assembly is a placeholder that the second delegate ignores;
                        // it keeps the platform from loading anything.
                        module = assembly.Name;
                        return typeof(object).Assembly;
                    },
                    (_, typeName, _) =>
                    {
                        // Cleared after use, so that a following argument without a module does
                        // not take over this one.
                        var asked = module;
                        module = null;
                        return FindIn(asked, typeName);
                    },
                    throwOnError: false);
            }
            catch (Exception error) when (error is ArgumentException or TypeLoadException or FileLoadException or BadImageFormatException)
            {
                // Malformed names can throw even with throwOnError set to false. They count as
                // unknown.
                return null;
            }
        }

        private Type? FindIn(string? module, string typeName)
        {
            // A listed name with the wrong module gives null at once, without a search in the
            // assemblies.
            if (Types.TryGetValue(typeName, out var listed))
                return module is null || GetModule(listed) == module || listed.Assembly.GetName().Name == module ? listed : null;
            foreach (var assembly in Assemblies)
            {
                var isMeant = module is null || assembly.GetName().Name == module || _moduleAssemblies.Contains((module, assembly));
                if (isMeant && assembly.GetType(typeName) is { } own)
                    return own;
            }
            // The class library is tried last, whatever module was asked for. "System.Int32,
            // mscorlib" is thus found even though no program assembly has that name.
            return typeof(object).Assembly.GetType(typeName);
        }

        private Dictionary<string, string> ReadFormerNames()
        {
            Dictionary<string, string> result = [];
            // Add throws if two types declare the same previous name, so these must be unique
            // across the whole table.
            foreach (var type in Types.Values)
                foreach (var former in type.GetCustomAttributes<FormerlyKnownAsAttribute>(inherit: false))
                    result.Add(former.PreviousName, $"{type.FullName}, {GetModule(type)}");
            return result;
        }
    }
}
