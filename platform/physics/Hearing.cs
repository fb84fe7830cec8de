/*
 * Caches the combined Overridden flags of two objects, so that Of walks their components again
 * only when a Parts array or PartCount differs.
 */
namespace Stage;

/// <summary>Remembers which event methods are overridden by the components on a collider's object and on its body's object.</summary>
internal struct Hearing
{
    private Component[]? _own, _above;
    private int _ownCount, _aboveCount;
    private Steps _heard;

    /// <summary>
    /// Writes to the struct's fields, so call it on the stored variable: a copy would lose the
    /// cache.
    /// </summary>
    public Steps Of(SceneObject own, SceneObject above)
    {
        // Counts are compared too, because an array with spare room can gain a component and stay
        // the same object.
        if (!ReferenceEquals(own.Parts, _own) || own.PartCount != _ownCount ||
            !ReferenceEquals(above.Parts, _above) || above.PartCount != _aboveCount)
        {
            var heard = StepsOf(own) | StepsOf(above);
            _own = own.Parts;
            _ownCount = own.PartCount;
            _above = above.Parts;
            _aboveCount = above.PartCount;
            _heard = heard;
        }
        return _heard;
    }

    private static Steps StepsOf(SceneObject target)
    {
        var steps = Steps.None;
        for (var i = 0; i < target.PartCount; i++)
            steps |= target.Parts[i].TypeInfo.Overridden;
        return steps;
    }
}
