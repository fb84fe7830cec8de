using System.Reflection;

namespace Stage;

/// <summary>
/// A method call that a scene event makes when it is raised, for example when a button is clicked. When the scene object is copied, the
/// call goes to the copy.
/// </summary>
internal abstract class BoundCall : ICopied
{
    public abstract EngineObject Target { get; }

    public abstract void Run(object? value);

    public abstract object CopyFor(CopyMap map);

    /// <summary>
    /// Throws if the function has captured variables, because its call could then not be redirected to a copy of the target.
    /// </summary>
    public static void Check(Delegate operation)
    {
        var holder = operation.Target;
        if (
            holder is not null
            && holder.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Length > 0
        )
            throw new ArgumentException(
                "A bound operation must not capture anything: pass the target and the argument to Bind.",
                nameof(operation)
            );
    }
}

internal sealed class BoundCall<TTarget>(TTarget target, Action<TTarget> operation) : BoundCall where TTarget : EngineObject
{
    public override EngineObject Target => target;

    public override void Run(object? value) => operation(target);

    public override object CopyFor(CopyMap map) => new BoundCall<TTarget>(map.Of(target)!, operation);
}

internal sealed class BoundCall<TTarget, TArgument>(TTarget target, Action<TTarget, TArgument> operation, TArgument argument)
    : BoundCall where TTarget : EngineObject
{
    public override EngineObject Target => target;

    public override void Run(object? value) => operation(target, argument);

    public override object CopyFor(CopyMap map) =>
        new BoundCall<TTarget, TArgument>(map.Of(target)!, operation, map.TryCopy(argument, out var copy) ? (TArgument)copy! : argument);
}

internal sealed class BoundValueCall<TTarget, TValue>(TTarget target, Action<TTarget, TValue> operation) : BoundCall
    where TTarget : EngineObject
{
    public override EngineObject Target => target;

    public override void Run(object? value) => operation(target, (TValue)value!);

    public override object CopyFor(CopyMap map) => new BoundValueCall<TTarget, TValue>(map.Of(target)!, operation);
}
