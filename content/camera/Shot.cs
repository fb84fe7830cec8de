namespace GameContent;

/// <summary>Where the eye stands and what it looks at, in metres to the right of what it follows, above and ahead of it.</summary>
/// <param name="View">How much of the picture's height is seen, in degrees.</param>
/// <param name="Roll">Degrees; the picture leans to the left.</param>
internal readonly record struct Shot(Vector3 Eye, Vector3 Look, float View, float Roll = 0)
{
    public Quaternion Rotation => Maths.LookRotation(Look - Eye) * Maths.FromEuler(0, 0, Roll);

    /// <summary>On the way to another one: it sets out and arrives softly.</summary>
    /// <param name="part">Of the way.</param>
    public Shot Toward(Shot other, float part)
    {
        part = Maths.Soften(part);
        return new(
            Vector3.Lerp(Eye, other.Eye, part),
            Vector3.Lerp(Look, other.Look, part),
            Maths.Lerp(View, other.View, part),
            Maths.Lerp(Roll, other.Roll, part)
        );
    }

    /// <summary>The same, by which that has another origin.</summary>
    public Shot Moved(Vector3 way) => this with { Eye = Eye + way, Look = Look + way };

    /// <summary>Turned around what it follows.</summary>
    public Shot Turned(Quaternion turn) => this with { Eye = Vector3.Transform(Eye, turn), Look = Vector3.Transform(Look, turn) };
}
