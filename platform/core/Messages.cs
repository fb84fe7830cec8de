/*
 * Delivers a call by method name to the components of a scene object. Send asks Find for the
 * matching methods of each component's type, and Call invokes the first one that accepts the
 * argument. Find stores its result in Known for each pair of type and name, so that later messages
 * skip the search by reflection.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Stage;

/// <summary>Calls methods by name, for the few cases in which the caller can't know the type.</summary>
public static class Messages
{
    private static readonly ConcurrentDictionary<(Type, string), MethodInfo[]> Known = new();

    /// <summary>
    /// Finds a scene object by its name and calls one of its methods, also by name. The method gets the text as its argument.
    /// </summary>
    public static void Send(string objectName, string operation, string text)
    {
        if (Search.Named(objectName) is { } target)
            Send(target, operation, text);
        else
            EngineLog.Warning($"Nobody takes the message \"{operation}\": there is no object \"{objectName}\".");
    }

    internal static void Send(SceneObject target, string operation, object? argument)
    {
        if (target == null)
            return;
        var found = false;
        // Goes through a copy, because a called method may add or remove components.
        foreach (var part in target.Components.ToArray())
        {
            foreach (var method in Find(part.GetType(), operation))
            {
                var takes = method.GetParameters();
                // A method without parameters accepts every message, and a null argument is passed
                // on without a check of the type.
                if (takes.Length == 1 && argument is not null && !takes[0].ParameterType.IsInstanceOfType(argument))
                    continue;
                // Set before the call, so a method that throws still counts as found. Only one
                // method runs per component, but several components can react to the same message.
                found = true;
                Call(part, method, takes.Length == 0 ? null : [argument]);
                break;
            }
        }
        if (!found)
            EngineLog.Warning($"\"{target.Path}\" has no operation \"{operation}\".", target);
    }

    private static void Call(Component part, MethodInfo method, object?[]? arguments)
    {
        try
        {
            // DoNotWrapExceptions passes on the method's own exception instead of a
            // TargetInvocationException, so the log shows the real cause.
            method.Invoke(part, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        }
        catch (Exception error)
        {
            EngineLog.Failure(part, error);
        }
    }

    private static MethodInfo[] Find(Type type, string operation) =>
        Known.GetOrAdd((type, operation), static key =>
        {
            var found = new List<MethodInfo>();
            // Climbs from the component's own class to the last one below Component. Methods of
            // derived classes therefore come first and are preferred, and private methods of base
            // classes are found too, which a single search on the derived type would miss.
            for (var at = key.Item1; at is not null && at != typeof(Component); at = at.BaseType)
                foreach (
                    var method in at.GetMethods(
                        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly
                    )
                )
                    if (method.Name == key.Item2 && method.GetParameters().Length <= 1 && !method.IsGenericMethod)
                        found.Add(method);
            return [.. found];
        });
}
