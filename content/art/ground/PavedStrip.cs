namespace GameContent;

/// <summary>Stones along the course that cover level ground closely.</summary>
/// <param name="Half">To each side.</param>
internal readonly record struct PavedStrip(float Half, float From, float To)
{
    public bool Hides(Vector3 ground) => Math.Abs(ground.Y) < 0.01f && Math.Abs(ground.X) <= Half && ground.Z >= From && ground.Z <= To;
}
