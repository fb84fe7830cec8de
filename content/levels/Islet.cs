namespace GameContent;

/// <summary>What the picture of a level shows besides its ramp and its target: a small island with things of the place.</summary>
/// <param name="Things">The island is 2 wide; the ramp stands in its middle, along x.</param>
internal sealed record Islet(Color Ground, Color Rim, params (Mesh Thing, Vector3 At, float Size)[] Things)
{
    public float RampHeight { get; init; } = 0.95f;
}
