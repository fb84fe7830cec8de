namespace GameContent;

/// <summary>Bones and shells in the earth of a cliff. They face -z, and half of each is in the ground.</summary>
internal static class Fossils
{
    private static readonly Color Bone = Color.Hex("FFF3D6");
    private static readonly Color Shell = Color.Hex("FFD9A0");

    public static Mesh Ammonite => ContentStore.Shared("mesh ammonite", static () =>
    {
        var mesh = new MeshBuilder(481) { Variation = 0.06f }.Paint(Shell);
        for (var i = 0; i < 15; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.62f);
            mesh.Blob(new Vector3(cos, sin, 0) * (0.1f + i * 0.045f), 0.08f + i * 0.017f, 0, 0);
        }
        return mesh.Build("ammonite");
    });

    public static Mesh Thigh => ContentStore.Shared("mesh thigh bone", static () =>
    {
        var mesh = new MeshBuilder(482) { Variation = 0.03f }.Paint(Bone).Rod(new(-0.7f, 0, 0), new(0.7f, 0, 0), 0.13f, 6);
        foreach (var x in (ReadOnlySpan<float>)[-0.78f, 0.78f])
            mesh.Blob(new Vector3(x, 0.12f, 0), 0.2f, 0, 0).Blob(new Vector3(x, -0.12f, 0), 0.2f, 0, 0);
        return mesh.Build("thigh bone");
    });

    /// <summary>The skeleton of a large animal with many teeth.</summary>
    public static Mesh Skeleton => ContentStore.Shared("mesh skeleton", static () =>
    {
        var mesh = new MeshBuilder(483) { Variation = 0.03f }.Paint(Bone);
        for (var i = 0; i < 15; i++)
        {
            var at = new Vector3(i * 0.46f - 3.9f, MathF.Sin(i * 0.3f) * 0.6f, 0);
            mesh.Blob(at, 0.1f + 0.12f * MathF.Sin((i + 1) * 0.2f), 0, 0);
            if (i is > 4 and < 12)
                mesh.Beam(at, at + new Vector3(-0.28f, -0.8f, -0.06f), 0.11f)
                    .Beam(at + new Vector3(-0.28f, -0.8f, -0.06f), at + new Vector3(-0.05f, -1.35f, 0), 0.09f);
        }
        var head = new Vector3(3.35f, -0.35f, 0);
        mesh.Box(head, new(1.5f, 0.62f, 0.3f), 0.12f)
            .Push()
            .Move(head + new Vector3(0.1f, -0.62f, 0))
            .Turn(0, 0, -14)
            .Box(default, new(1.3f, 0.2f, 0.26f), 0.06f)
            .Pop();
        for (var i = 0; i < 5; i++)
            mesh.Push().Move(head + new Vector3(i * 0.24f - 0.3f, -0.3f, -0.06f)).Turn(180, 0, 0).Cone(default, 0.08f, 0.22f, 4).Pop();
        return mesh.Paint(Palette.Wood)
            .Blob(head + new Vector3(-0.36f, 0.08f, -0.14f), new Vector3(0.16f, 0.16f, 0.08f), 0, 0)
            .Build("skeleton");
    });
}
