namespace GameContent;

/// <summary>A low, dark sports car with lines of light.</summary>
internal static class FlashArt
{
    public static readonly CarShape Shape = new()
    {
        Name = "flash",
        Length = 4.6f,
        Width = 2.25f,
        Sill = 0.34f,
        Belt = 0.92f,
        Nose = 0.6f,
        Tail = 1,
        Roof = 1.26f,
        FrontAxle = 1.42f,
        RearAxle = -1.32f,
        WheelWidth = 0.48f,
        Screen = 0.95f,
        RoofFront = -0.05f,
        RoofRear = -0.6f,
        RearScreen = -1.85f,
        Paint = Color.Hex("E9EDFF"),
        Accent = Color.Hex("FF3FA8"),
        Hub = Color.Hex("38E8FF"),
    };

    /// <summary>Adds light tubes below the doors and around the tail.</summary>
    public static void AddLight(SceneBuilder s, RearWheelDrive vehicle)
    {
        var tubes = s.Object("Tubes", vehicle.Object);
        tubes.Layer = RearWheelDrive.CarLayerValue;
        tubes.Add<MeshRenderer>().Show(s.Shared("mesh flash tubes", static () =>
        {
            var mesh = new MeshBuilder { Variation = 0 };
            mesh.Paint(NeonThings.Cyan);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Box(new(side * 1.14f, 0.3f, 0.05f), new(0.07f, 0.07f, 1.7f))
                    .Box(new(side * 1.02f, 0.95f, -1.9f), new(0.06f, 0.06f, 0.7f));
            mesh.Paint(NeonThings.Pink)
                .Box(new(0, 0.72f, -2.34f), new(1.9f, 0.07f, 0.06f))
                .Box(new(0, 0.3f, 2.36f), new(1.5f, 0.06f, 0.06f));
            return mesh.Build("flash tubes");
        }), Paints.Shining);
        tubes.Get<MeshRenderer>()!.CastsShadow = false;
    }
}
