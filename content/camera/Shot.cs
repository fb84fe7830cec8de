namespace GameContent;

/// <summary>Where the eye stands and what it looks at, in metres to the right of what it follows, above and ahead of it.</summary>
/// <param name="View">How much of the picture's height is seen, in degrees.</param>
/// <param name="Roll">Degrees; the picture leans to the left.</param>
internal readonly record struct Shot(Vector3 Eye, Vector3 Look, float View, float Roll = 0)
{
    public Quaternion Rotation => Maths.LookRotation(Look - Eye) * Maths.FromEuler(0, 0, Roll);
}
