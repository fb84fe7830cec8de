namespace GameContent;

/// <summary>Position of a camera and the point that it looks at, relative to what it follows: metres to the right, up and ahead.</summary>
/// <param name="View">Vertical view angle in degrees.</param>
/// <param name="Roll">Tilt in degrees. Positive leans the image to the left.</param>
internal readonly record struct Shot(Vector3 Position, Vector3 Look, float View, float Roll = 0)
{
    public Quaternion Rotation => Maths.LookRotation(Look - Position) * Maths.FromEuler(0, 0, Roll);

    /// <summary>Blends to another shot, with a soft start and end.</summary>
    /// <param name="part">Progress of the blend, from 0 to 1.</param>
    public Shot Toward(Shot other, float part)
    {
        part = Maths.Soften(part);
        return new(
            Vector3.Lerp(Position, other.Position, part),
            Vector3.Lerp(Look, other.Look, part),
            Maths.Lerp(View, other.View, part),
            Maths.Lerp(Roll, other.Roll, part)
        );
    }

    public Shot Moved(Vector3 offset) => this with { Position = Position + offset, Look = Look + offset };

    /// <summary>Turns the shot around what it follows.</summary>
    public Shot Turned(Quaternion turn) => this with { Position = Vector3.Transform(Position, turn), Look = Vector3.Transform(Look, turn) };
}
