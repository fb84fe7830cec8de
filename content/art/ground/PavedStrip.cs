namespace GameContent;

/// <summary>Paving along the course that hides the level ground below it.</summary>
/// <param name="HalfWidth">Half the width in metres.</param>
internal readonly record struct PavedStrip(float HalfWidth, float From, float To)
{
    public bool Hides(Vector3 ground) =>
        Math.Abs(ground.Y) < 0.01f && Math.Abs(ground.X) <= HalfWidth && ground.Z >= From && ground.Z <= To;
}
