namespace GameContent;

/// <summary>Look and sound of a race vehicle. As with cars, it stands on the ground with its nose toward +z.</summary>
internal sealed record RaceBody(CarTypeEnum Type)
{
    public required Action<MeshBuilder> Build { get; init; }

    /// <summary>Dimensions of the wheels. Null if the vehicle has no turning wheels.</summary>
    public CarShape? Wheel { get; init; }

    /// <summary>Positions of the axles along the vehicle, in metres from its middle.</summary>
    public float[] Axles { get; init; } = [];

    /// <summary>Half the distance between the wheels of an axle.</summary>
    public float Track { get; init; } = 0.85f;

    /// <summary>Propellers and rotors, which turn about their own Y axis.</summary>
    public Spinner[] Spinners { get; init; } = [];

    public ClipType Engine { get; init; } = ClipType.engineLoop;

    public string Name => Type.ToString();

    /// <summary>The picture on buttons: from the side and a little above, as the vehicle is seen in the race.</summary>
    public Sprite Picture => Portrait.Of("race " + Name, new Vector3(-14, 62, 0), AddWhole);

    /// <summary>Adds the body with its wheels and everything else that turns.</summary>
    public void AddWhole(MeshBuilder mesh)
    {
        mesh.Add(Mesh);
        foreach (var axle in Axles)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Push().Move(side * Track, Wheel!.WheelRadius, axle).Turn(0, side < 0 ? 180 : 0, 0).Add(Wheel.Art.Wheel).Pop();
        foreach (var spinner in Spinners)
            mesh.Push().Move(spinner.At).Turn(spinner.Euler.X, spinner.Euler.Y, spinner.Euler.Z).Add(spinner.Mesh).Pop();
    }

    /// <summary>The vehicle's body. It has two material slots: paint and glass.</summary>
    public Mesh Mesh => ContentStore.Shared("mesh race " + Name, () =>
    {
        var mesh = new MeshBuilder(601) { Variation = 0.035f };
        Build(mesh);
        // Adds a tiny piece of glass, so that the mesh always has the second material slot.
        mesh.Paint(RaceBodies.Glass, 1).Box(new Vector3(0, 0.6f, 0), new Vector3(0.02f));
        return mesh.Build("race " + Name);
    });
}
