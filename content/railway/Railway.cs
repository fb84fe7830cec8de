namespace GameContent;

/// <summary>The edition in which a locomotive jumps over moving trains.</summary>
internal static class Railway
{
    public const string Engine = "Locomotive";

    private static readonly CarSettings Locomotive = new() { name = Engine, displayNameKey = "vehicle_locomotive", weight = 1300 };

    public static void RegisterMain(ContentRegistry c)
    {
        var junction = new JunctionCourse();
        c.Scene(junction.Name, junction.Build);
        c.Template("Cars/" + Locomotive.name, BuildLocomotive);
        SplashScreen.Register(c, () => LevelPictures.Flight(junction, LocomotiveArt.Shape));
        c.Scene(
            "Main",
            s =>
                MainScene.Build(
                    s,
                    new MainParts
                    {
                        Levels = (scene, levels) => Levels.Fill(scene, levels, (junction, 0), (junction, 1), (junction, 2)),
                        Strengths = VehicleParameters.StrongEngine(6000),
                        Vehicles = FillVehicles,
                        Dial = TrainDial.Build,
                        AddToCamera = AddViews,
                    }
                )
        );
    }

    private static void AddViews(SceneBuilder s, Camera camera)
    {
        EditionView.AddTo<WaitingEngineView>(s, camera);
        EditionView.AddTo<RoofFlightView>(s, camera);
        EditionView.AddTo<RoofJumpCloseup>(s, camera);
        EditionView.AddTo<MissedTerminusView>(s, camera);
    }

    private static void FillVehicles(NewCarCounterManager roster)
    {
        Vehicles.Fill(roster);
        Locomotive.sprite = Icons.Car(LocomotiveArt.Shape);
        roster.carParameters = [Locomotive, .. roster.carParameters];
    }

    private static void BuildLocomotive(SceneBuilder s)
    {
        var vehicle = CarTemplate.Build(
            s,
            Locomotive.name,
            LocomotiveArt.Shape,
            new()
            {
                StartTorque = 1450,
                CenterOfMass = new(0.6f, 0.06f),
                Lean = 16,
                Drift = 10,
                AirGrip = 4,
            }
        );
        Tender.Couple(s, vehicle);
        Plough.Mount(s, vehicle);
        var sound = vehicle.Object.Add<TrainSfx>();
        sound.trainLoopAtRails = TrainSounds.Engine;
        sound.trainHorns = [TrainSounds.Whistle(1), TrainSounds.Whistle(1.26f)];
        sound.hornParticle = SmokeLooks.Steam(s.Object("Whistle steam", vehicle.Object, LocomotiveArt.Chimney, new Vector3(-90, 0, 0)));
        sound.hornParticle.Emission = false;
        sound.useHornParticlePattern = true;
        // The bursts of steam match the whistle: two short blows and a long one.
        sound.hornParticleAnimPattern = [TrainSounds.WhistlePattern, TrainSounds.WhistlePattern];
    }
}
