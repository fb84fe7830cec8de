/*
 * Registers a driver, a car that he rides, a game scene and the level that this scene loads by
 * name. VehicleYard.BuildGame supplies the managers, and the list of vehicles is then set to the
 * one car. BuildLevel lays out ramp, terrace, kerb and steps along +Z from the shared constants,
 * so that the parts stay joined when a constant changes. AddWitness adds the side camera and the
 * sign.
 */
namespace GameContent;

/// <summary>
/// A test scene: an open car jumps onto a terrace and stops at its end. The driver flies on and falls down the steps that lead from the
/// terrace to the ground.
/// </summary>
internal static class CharacterYard
{
    public const string Name = "CharacterYard";

    private const string LevelName = "CharacterYardSteps";
    /// <summary>
    /// Names both the car template and the entry in the vehicle list, so the two stay equal.
    /// </summary>
    private const string CarName = "RiddenBreeze";
    private const float TerraceHeight = 8;
    private const float TerraceEnd = 15;

    private static readonly RampLine Ramp = new()
    {
        Pad = 9,
        Length = 24,
        Drop = 4.5f,
        Kicker = 12,
        KickerAngle = 5,
        Lip = TerraceHeight + 0.4f,
    };

    public static void Register(ContentRegistry c)
    {
        c.Template("Characters/" + DriverTemplate.Name, static s => DriverTemplate.Build(s, Suit.Racer));
        c.Template("Cars/" + CarName, static s =>
        {
            // The car is built with a character as rider because the next two calls need its
            // ragdollController.
            var car = CarTemplate.Build(s, CarName, CarShapes.Breeze, new CarHandling { StartTorque = 400 }, Rider.Character);
            XRay.AddTo(s, car.ragdollController!);
            StuntDriver.Equip(s, car);
        });
        c.Scene(Name, static s => VehicleYard.BuildGame(s, LevelName).carParameters = [new() { name = CarName, weight = 900 }]);
        c.Scene(LevelName, BuildLevel);
    }

    /// <summary>
    /// Adds a camera beside the steps, which is active while the driver falls down them, and a sign that can be read from far away.
    /// </summary>
    private static void AddWitness(SceneBuilder s)
    {
        var camera = s.Object("StepsCamera", at: new Vector3(-15, 8, TerraceEnd + 20)).Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = 38;
        camera.Order = 1;
        // The camera starts switched off; the TriggerCamera on the volume below gets its
        // transform.
        camera.Object.SetActive(false);
        var volume = s.Object("StepsView", at: new Vector3(0, 6, TerraceEnd + 20));
        // The zone reaches from z = 18 to 52 and is 20 wide, so it covers the steps, which are 14
        // wide and end at z = 46, except for the first three metres.
        volume.AddZone(new Vector3(20, 16, 34));
        volume.Add<TriggerCamera>().cameraTrans = camera.Transform;

        var sign = s.Put("Sign", Signs.Board(2), Paints.Matte, null, new Vector3(9, 0, TerraceEnd + 40), new Vector3(0, 90, 0));
        sign.Add<DistanceScaler>().baseScale = 1;
        sign.Get<DistanceScaler>()!.maxScale = 3.5f;
    }

    private static void BuildLevel(SceneBuilder s)
    {
        XRay.BuildHud();
        var art = new RampArt(Ramp, static (_, _) => 0);
        s.Put("Deck", art.Deck(Name), Paints.Matte);
        s.Put("Legs", art.Legs(Name), Paints.Matte);
        s.Object("Solid").Add<MeshCollider>().Mesh = art.Solid(Name);
        s.Object("Start", at: art.Start).Add<StartingPlayerLocation>();
        var line = Ramp.Points();
        // The ramp needs at least nine points for this index. The jump trigger sits at the last
        // point, the end of the ramp.
        Course.AddVolume<SetParametersTrigger>(s, line[8]);
        Course.AddVolume<JumpTrigger>(s, line[^1]);

        VehicleYard.AddSolid(
            s,
            "Ground",
            new MeshBuilder(6).Paint(Palette.Grass).Box(new(0, -2, 60), new(300, 4, 400)).Build("character yard ground")
        );
        var stone = new MeshBuilder(35) { Variation = 0.03f }.Paint(Palette.Sand);
        // The terrace runs from z = 4 to TerraceEnd and from the ground up to TerraceHeight.
        stone.Box(new(0, TerraceHeight / 2, TerraceEnd / 2 + 2), new(14, TerraceHeight, TerraceEnd - 4));
        const int steps = 32;
        for (var i = 0; i < steps; i++)
        {
            // A step is 1 deep and 0.25 lower than the one before: step 0 is 7.75 high and step 30
            // is 0.25. Step 31 comes out as 0 and is left out, since the ground takes its place.
            var height = TerraceHeight * (steps - i - 1) / steps;
            if (height > 0)
                stone.Paint(i % 2 == 0 ? Palette.White : Palette.Sand).Box(new(0, height / 2, TerraceEnd + 0.5f + i), new(14, height, 1));
        }
        VehicleYard.AddSolid(s, "Steps", stone.Build("character yard steps"));
        AddWitness(s);
        VehicleYard.AddSolid(
            s,
            "Kerb",
            new MeshBuilder(36)
                .Paint(Palette.RailRed)
                .Box(new(0, TerraceHeight + 0.35f, TerraceEnd - 0.5f), new(14, 0.7f, 0.8f), 0.1f)
                .Build("character yard kerb")
        );
    }
}
