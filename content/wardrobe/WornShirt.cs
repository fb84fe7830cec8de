namespace GameContent;

/// <summary>
/// The meshes of the shirt that the driver wears after he has caught a giant one. The worn shirt is smaller and fits him. It has an arrow
/// on its front and back.
/// </summary>
internal static class WornShirt
{
    private const int LeftArm = 3;

    /// <summary>The limbs of the driver that carry a part of the shirt.</summary>
    public static readonly int[] Limbs = [DriverBody.Chest, LeftArm, DriverBody.RightArm];

    /// <summary>The part of the shirt on one limb, relative to the limb's joint.</summary>
    public static Mesh Part(int limb, Color color) => ContentStore.Shared($"mesh worn shirt {limb} {color}", () =>
    {
        var mesh = new MeshBuilder(1734) { Variation = 0.02f }.Paint(color);
        if (limb != DriverBody.Chest)
        {
            var side = limb == LeftArm ? -1 : 1;
            return mesh.Box(new(side * 0.03f, -0.07f, 0), new(0.2f, 0.24f, 0.2f), 0.03f)
                .Paint(Palette.White)
                .Box(new(side * 0.03f, -0.18f, 0), new(0.215f, 0.05f, 0.215f), 0.01f)
                .Build("worn sleeve");
        }
        mesh.Box(new(0, 0.16f, 0), new(0.45f, 0.5f, 0.32f), 0.04f)
            .Paint(Palette.White)
            .Box(new(0, -0.07f, 0), new(0.465f, 0.05f, 0.335f), 0.01f);
        // Arrows on both sides: the camera sees the driver's back in the air, and his chest after the landing.
        foreach (var z in (ReadOnlySpan<float>)[-0.165f, 0.165f])
        {
            mesh.Box(new(0, 0.12f, z), new(0.07f, 0.24f, 0.02f));
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Beam(new(side * 0.13f, 0.17f, z), new(0, 0.31f, z), 0.02f, 0.07f);
        }
        return mesh.Build("worn shirt");
    });
}
