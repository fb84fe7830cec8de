namespace GameContent;

/// <summary>
/// The small island in a level's picture, with things that are typical of the place. The ramp and the target are added to it.
/// </summary>
/// <param name="Things">Meshes with their places and sizes. The island is 2 units wide, and the ramp stands in its middle, along
/// the x axis.</param>
internal sealed record Islet(Color Ground, Color Rim, params (Mesh Thing, Vector3 At, float Size)[] Things)
{
    public float RampHeight { get; init; } = 0.95f;
}
