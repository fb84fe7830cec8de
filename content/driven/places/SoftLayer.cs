namespace GameContent;

/// <summary>A soft layer below a target, such as mud or hay. Vehicles that fall short sink in up to their doors.</summary>
/// <param name="Name">Name of the mesh.</param>
internal sealed record SoftLayer(string Name, Color Dark, Color Light)
{
    /// <summary>Width of the rim over which the layer rises from the ground, in metres.</summary>
    private const float RimWidth = 3;

    /// <summary>Size of each polygon of the layer's mesh, in metres.</summary>
    private const float Cell = 1.3f;

    private const int Lumps = 70;

    /// <summary>Number of pieces of litter for each lump. Litter is smaller than lumps, so there is more of it.</summary>
    private const int LitterPerLump = 9;

    /// <summary>Depth of the layer in metres, shallow enough that vehicles in it stay visible.</summary>
    public float Depth { get; init; } = 0.6f;

    /// <summary>How uneven the layer's surface is, in metres.</summary>
    public float Rough { get; init; } = 0.2f;

    /// <summary>
    /// Colours of the small things strewn over the layer. If there are no colours, lumps in the colours of the layer replace these things.
    /// </summary>
    public Color[] Litter { get; init; } = [];

    public Func<Material> Paint { get; init; } = static () => Paints.Matte;

    /// <param name="front">Where the layer begins, in metres before the target. It ends below the target.</param>
    public void Put(SceneBuilder s, SceneObject place, float front) =>
        s.Put("Mire", s.Shared($"mesh mire {Name} {front}", () => Surface(front)), Paint(), place).WithoutShadow();

    private Mesh Surface(float front)
    {
        const float half = Backstop.Width / 2;
        var mesh = new MeshBuilder(751) { Variation = 0.07f };
        for (var x = -half; x < half; x += Cell)
            for (var z = front; z < 0; z += Cell)
            {
                var a = At(x, z);
                var b = At(x, z + Cell);
                var c = At(x + Cell, z + Cell);
                var d = At(x + Cell, z);
                mesh.Paint(Color.Lerp(Dark, Light, Maths.Clamp01(0.5f + 1.2f * Relief.At(x * 0.4f, z * 0.4f, 752)))).Quad(a, b, c, d);
            }
        var source = new ChanceSource(754);
        for (var i = 0; i < (Litter.Length > 0 ? LitterPerLump * Lumps : 0); i++)
        {
            mesh.Push().Move(At(source.Range(-half, half), source.Range(front, 0f))).Turn(source.Range(0, 24), source.Range(0, 360), 0);
            mesh.Paint(Litter[i % Litter.Length])
                .Box(default, new Vector3(source.Range(0.2f, 0.5f), 0.07f, source.Range(0.3f, 0.8f)))
                .Pop();
        }
        for (var i = 0; i < (Litter.Length > 0 ? 0 : Lumps); i++)
        {
            var at = At(source.Range(-half, half), source.Range(front, 0f));
            var size = source.Range(0.15f, 0.55f);
            mesh.Paint(Color.Lerp(i % 3 == 0 ? Dark : Light, i % 3 == 0 ? Color.Black : Color.White, 0.12f))
                .Blob(at, new Vector3(size, size * 0.55f, size), 0.2f, 0);
        }
        return mesh.Build("mire " + Name);

        Vector3 At(float x, float z)
        {
            var bank = Maths.Clamp01(Math.Min(z - front, half - Math.Abs(x)) / RimWidth);
            return new(x, 0.03f + bank * (2 - bank) * (Depth + Rough * Relief.At(x * 0.45f, z * 0.45f, 753)), z);
        }
    }
}
