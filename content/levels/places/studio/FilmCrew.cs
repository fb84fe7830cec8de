namespace GameContent;

/// <summary>
/// The things in front of the target in the film studio: film crew, a parked car with its driver, an occupied portable toilet, and a
/// crash mat.
/// </summary>
internal static class FilmCrew
{
    public static void Build(SceneBuilder s, SceneObject goal)
    {
        var recorder = Recorder.Build(s);
        var opposite = s.Object("Opposite", goal).Transform;
        // Hide people and things that would cover the vehicle's crash.
        var crew = s.Object("Crew", goal);
        crew.Add<ClearView>().bySize = true;
        for (var i = 0; i < 4; i++)
        {
            var extra = Extra.Put(s, crew, new Vector3(i * 4 - 6, 0, -31.5f), 180, i);
            var filmed = extra.Object.Add<FilmedWhenHit>();
            filmed.recorder = recorder;
            filmed.opposite = opposite;
            extra.OnRagdollActivated.Bind(filmed, static f => f.Roll());
        }
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Extra.PutFar(s, crew, new Vector3(side * 8.5f, 0, -30), 180 - side * 20, side + 2);
        AddParkedCar(s, crew, new Vector3(-3.4f, 0, -48));
        AddPrivy(s, crew, new Vector3(3.6f, 0, -46));
        AddMat(s, goal, new Vector3(0, 0, -70));
    }

    /// <summary>A parked car. Its driver sleeps at the wheel until the car is hit.</summary>
    private static void AddParkedCar(SceneBuilder s, SceneObject goal, Vector3 at)
    {
        var shape = CarShapes.Breeze;
        var car = s.Put("ParkedCar", shape.Art.Whole, Paints.Gloss, goal, at, new Vector3(0, 74, 0));
        car.Get<MeshRenderer>()!.SharedMaterials = [Paints.Gloss, Paints.Glass];
        var prop = AddProp(car, new Vector3(0, 0.75f, 0), new Vector3(shape.Width, 1.2f, shape.Length), 320);
        prop.playSoundClips = PropSounds.Car;

        var seat = s.Object("Sleeper", car, shape.Seat - DriverBody.Limbs[DriverBody.Hips].Joint);
        var bones = DriverBody.Build(s, seat, new Suit("sleeper", Palette.Green, Palette.White, Palette.Pink, Palette.White));
        DriverBody.AddBodies(bones);
        DriverPose.Take(bones, DriverPose.LeanBack);
        var driver = seat.Add<RagdollDriverController>();
        driver.ragdollContainer = seat;
        prop.TriggerEnteredEvent.Bind(driver, static d => d.CallTrigger());
    }

    /// <summary>A portable toilet. Its contents become visible when it falls over.</summary>
    private static void AddPrivy(SceneBuilder s, SceneObject goal, Vector3 at)
    {
        var privy = s.Put("Privy", s.Shared("mesh privy", Privy), Paints.Matte, goal, at, new Vector3(0, 14, 0));
        var prop = AddProp(privy, new Vector3(0, 1.25f, 0), new Vector3(1.5f, 2.5f, 1.5f), 60);
        var hidden = privy.Add<TOITOIRagdoll>();
        for (var i = 0; i < 5; i++)
        {
            var roll = s.Put(
                "Roll",
                s.Shared("mesh paper roll", Roll),
                Paints.Matte,
                privy,
                new Vector3(i % 2 * 0.4f - 0.2f, 0.6f + i * 0.35f, 0)
            );
            roll.Add<BoxCollider>().Size = new Vector3(0.36f);
            roll.Add<Body>().Mass = 1;
            hidden.disablePartsOfRigids.Add(roll);
        }
        prop.relatedSceneObjects = hidden.disablePartsOfRigids;
        prop.TriggerEnteredEvent.Bind(hidden, static h =>
        {
            foreach (var part in h.disablePartsOfRigids)
            {
                part.Transform.SetParent(null);
                part.SetActive(true);
            }
        });
    }

    private static KinematicRigid AddProp(SceneObject thing, Vector3 center, Vector3 size, float mass)
    {
        thing.AddSolid(center, size);
        thing.AddBody(mass);
        return thing.Add<KinematicRigid>();
    }

    /// <summary>
    /// A crash mat for vehicles that land too early. It is flat, so that it doesn't hide the wheels of vehicles behind it.
    /// </summary>
    private static void AddMat(SceneBuilder s, SceneObject goal, Vector3 at)
    {
        var mat = s.Put("CrashMat", s.Shared("mesh crash mat", Mat), Paints.Matte, goal, at);
        var box = mat.AddSolid(new Vector3(0, 0.06f, 0), new Vector3(14, 0.12f, 16));
        box.Material = ContentStore.Shared(
            "crash mat",
            static () => DataAsset.Create<PhysicsMaterial>(static m => (m.Bounciness, m.Friction) = (0.5f, 0.3f))
        );
        mat.Add<SFXPlayer>().clip = ClipType.bounceCartoon;
    }

    private static Mesh Mat()
    {
        var mesh = new MeshBuilder(421) { Variation = 0.03f };
        for (var x = 0; x < 4; x++)
            for (var z = 0; z < 4; z++)
                mesh.Paint((x + z) % 2 == 0 ? Palette.SteelBlue : Palette.Cyan)
                    .Box(new(x * 3.5f - 5.25f, 0.05f, z * 4 - 6), new(3.5f, 0.16f, 4), 0.05f);
        // Add seams. Without them, the mat would look like an empty slab from close by.
        mesh.Paint(Palette.White);
        for (var i = 0; i < 8; i++)
            mesh.Box(new(0, 0.13f, i * 2 - 7), new(13.6f, 0.03f, 0.12f)).Box(new(i * 1.75f - 6.125f, 0.13f, 0), new(0.12f, 0.03f, 15.6f));
        return mesh.Build("crash mat");
    }

    private static Mesh Roll() =>
        new MeshBuilder(422)
            .Paint(Palette.White)
            .Rod(new(-0.2f, 0, 0), new(0.2f, 0, 0), 0.2f, 10)
            .Paint(Palette.Wood)
            .Rod(new(-0.21f, 0, 0), new(0.21f, 0, 0), 0.07f, 6)
            .Build("paper roll");

    private static Mesh Privy()
    {
        var mesh = new MeshBuilder(423) { Variation = 0.03f };
        mesh.Paint(Palette.SteelBlue).Box(new(0, 1.2f, 0), new(1.5f, 2.4f, 1.5f), 0.08f);
        mesh.Paint(Palette.White)
            .Box(new(0, 2.5f, 0), new(1.65f, 0.3f, 1.65f), 0.12f)
            .Box(new(0, 1.15f, -0.76f), new(1.1f, 2, 0.06f), 0.02f);
        // A crescent moon, as on old toilet doors.
        mesh.Paint(Palette.Yellow).Push().Move(0, 1.7f, -0.81f).Turn(-90, 0, 0).Cylinder(default, 0.24f, 0.03f, 14).Pop();
        mesh.Paint(Palette.White).Push().Move(0.1f, 1.76f, -0.83f).Turn(-90, 0, 0).Cylinder(default, 0.2f, 0.03f, 14).Pop();
        mesh.Paint(Palette.Dark).Box(new(0.4f, 1.1f, -0.83f), new(0.09f, 0.26f, 0.08f), 0.02f);
        return mesh.Build("privy");
    }
}
