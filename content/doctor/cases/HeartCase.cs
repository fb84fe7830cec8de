/*
 * Builds two games that share a body, a monitor and electrodes. BuildShocks uses a device that
 * slides in and three paddles, BuildJumpStart a fixed booster and two clamps on a battery. Both
 * call the local AddBody first, which also sets the sounds, the jolt and the monitor, and then
 * AddElectrode for each contact. The start point must exist before AddElectrode, which reads its
 * position and ties a cable to it.
 */
namespace GameContent;

/// <summary>
/// Two patients whose hearts have stopped. One is treated with a defibrillator, the other with jumper cables, like a car with a flat
/// battery.
/// </summary>
internal static class HeartCase
{
    private const float BodyScale = 0.8f;
    /// <summary>
    /// Depth of the contacts in the units of the body; AddElectrode scales it.
    /// </summary>
    private const float SkinDepth = DummyArt.Skin - 0.1f;

    private static readonly Vector3 BodyPlace = new(0, -3.9f, 0);
    private static readonly Vector3 DevicePlace = new(0, -8.7f, -2);

    // Where the defibrillator stops after it has slid into view, relative to its parent object.
    private static readonly Vector3 SlideEnd = new(0, -11.3f, 22.91998f);

    public static MiniGameBase BuildShocks(SceneBuilder s, Clinic.ClinicCamera camera)
    {
        var treatment = new Treatment(s, camera, "Heart");
        var game = treatment.Game<DoctorMGDefibrilator>(patience: 13, work: 0.7f);
        AddBody(s, treatment, game);
        // The rail is offset by minus SlideEnd, so a device at local position SlideEnd appears
        // exactly at DevicePlace. The device is created 6 units below that, and the game gets its
        // transform in order to move it.
        var rail = s.Object("Rail", treatment.Root, DevicePlace - SlideEnd);
        var device = s.Put("Device", ToolArt.Device, Paints.Gloss, rail, SlideEnd - new Vector3(0, 6, 0));
        game.defibrilator = device.Transform;
        game.defDelay = 2;
        AddCharge(s, treatment, device);
        // The start point is a child of the device and travels with it, so the cables stay
        // attached while it slides.
        var start = game.defibrilattoStartPos = s.Object("Start", device, new Vector3(3.7f, 0.3f, -1)).Transform;
        foreach (
            var place in (ReadOnlySpan<Vector3>)[new(-2.1f, 2.7f, SkinDepth), new(2.1f, 0.5f, SkinDepth), new(-1.7f, -2.2f, SkinDepth)]
        )
            AddElectrode(s, treatment, game, place, start, ToolArt.Electrode, Palette.SteelBlue);
        return game;
    }

    public static MiniGameBase BuildJumpStart(SceneBuilder s, Clinic.ClinicCamera camera)
    {
        var treatment = new Treatment(s, camera, "Jump start");
        var game = treatment.Game<DoctorMiniGame>(patience: 12, work: 0.8f);
        // CrackCase uses the same game type without this flag; here the targets are electrodes.
        game.isDefibrillator = true;
        var body = AddBody(s, treatment, game);
        // The battery sits at y = 0.4 and its poles 1.2 above its middle, which gives the y = 1.6
        // used for the clamps below. Move them together.
        s.Put("Battery", InjuryArt.Battery, Paints.Gloss, body, new Vector3(0, 0.4f, DummyArt.Skin));
        var device = s.Put("Booster", ToolArt.Device, Paints.Gloss, treatment.Root, DevicePlace);
        s.Put("Flash", ToolArt.Bolt, Paints.Matte, device, new Vector3(0, 0.1f, -0.2f), default, 1.05f);
        var start = game.defibrilattoStartPos = s.Object("Start", device, new Vector3(0, 1.6f, -1)).Transform;
        // Side -1 gets the red clamp and cable, matching the red plus sign on the left of the
        // battery.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            AddElectrode(
                s,
                treatment,
                game,
                new Vector3(side * InjuryArt.PoleX, 1.6f, SkinDepth - 0.5f),
                start,
                ToolArt.Clamp(side < 0),
                side < 0 ? Palette.RailRed : Palette.Dark
            );
        return game;
    }

    private static SceneObject AddBody(SceneBuilder s, Treatment treatment, ElectrodeGame game)
    {
        var body = treatment.AddBody(game, BodyPlace, BodyScale);
        // The eyes are closed until the heart beats again.
        var lids = s.Put("Lids", DummyArt.Eyelids, Paints.Matte, body, new Vector3(0, 10.1f, -2.5f), default, 0.62f);
        // The lids are handed to Bind as an argument, so the static lambda needs no captured
        // variable.
        game.OnWinMGEvent.Bind(lids, static closed => closed.SetActive(false));
        // Each shock makes the body jump toward the camera.
        var jolt = Treatment.Pulse(body, Curve.Lines((0, 1), (0.07f, 1.09f), (0.16f, 0.98f), (0.24f, 1.03f), (0.34f, 1)), 0.34f);
        // The curve is written around 1, so this factor brings it to the real size: the body rests
        // at 0.8 and peaks at 1.09 * 0.8 = 0.872. Without it the body would jump to full size.
        jolt.scaleCurveMultiplier = BodyScale;
        game.animatonsOnEndAction = [jolt];
        treatment.AddRing(game, new Vector3(0, 0, -6), 1.35f, treatment.Root);
        game.defibrilatorUseAudio = treatment.AddSound(ClinicSounds.Shock);
        game.ekgAliveAudio = treatment.AddSound(ClinicSounds.Beep);
        game.electrodeActiveAudio = treatment.AddSound(ClinicSounds.Pick);
        game.defibrilatorActiveAudio = treatment.AddSound(ClinicSounds.Charge);
        AddMonitor(s, treatment, game);
        return body;
    }

    private static void AddMonitor(SceneBuilder s, Treatment treatment, ElectrodeGame game)
    {
        const int pieces = 5;
        var monitor = s.Object("Monitor", treatment.Root, new Vector3(0, 7.2f, -3.6f));
        s.Put("Front", MonitorArt.Front, Paints.Gloss, monitor);
        // The order in depth is case at 0, line at 0.5, screen at 0.8, so the case hides the line
        // outside its window and the screen stays behind it.
        s.Put("Screen", MonitorArt.Screen, Paints.Matte, monitor, new Vector3(0, 0, 0.8f));
        // The heartbeat line moves to the right and is wider than the monitor's window, so that players don't see its pieces jump back to
        // the left end.
        var line = s.Object("Line", monitor, new Vector3(-0.3f, -0.2f, 0.5f));
        game.defLifeSignal = MonitorArt.LifeSignal;
        game.defNoLifeSignal = MonitorArt.NoLifeSignal;
        game.defSpeed = 3.4f;
        game.defLines = new SpriteRenderer[pieces];
        for (var i = 0; i < pieces; i++)
        {
            // The last piece lies at defMaxX and the others follow to the left at distances of
            // defDelta; the first is at defMaxX - 4 * defDelta. Both values are the game's own and
            // are not set here.
            var piece = game.defLines[i] = s.Object("Piece", line, new Vector3(game.defMaxX - (pieces - 1 - i) * game.defDelta, 0, 0))
                .Add<SpriteRenderer>();
            // The pieces start with the flat line, since the heart is not beating yet.
            piece.Sprite = MonitorArt.NoLifeSignal;
        }
    }

    /// <summary>
    /// Adds lightning symbols to the defibrillator. The better the defibrillator that the player has chosen, the more symbols are lit.
    /// </summary>
    private static void AddCharge(SceneBuilder s, Treatment treatment, SceneObject device)
    {
        // Dark flashes stay visible in all three places. A lit one is slightly larger and 0.1
        // nearer to the camera, so it covers the dark one when it is shown.
        var lit = new SceneObject[ToolArt.Grades];
        for (var i = 0; i < lit.Length; i++)
        {
            var at = new Vector3((i - 1) * 1.35f, 0.1f, -0.12f);
            s.Put("Dark flash", ToolArt.DarkBolt, Paints.Matte, device, at, default, 0.8f);
            lit[i] = s.Put("Flash", ToolArt.Bolt, Paints.Matte, device, at - new Vector3(0, 0, 0.1f), default, 0.84f);
        }
        // The groups build on each other: the first choice lights one flash, the second two and
        // the third all of them.
        treatment.Choose([lit[0]], [lit[0], lit[1]], [.. lit]);
    }

    private static void AddElectrode(
        SceneBuilder s, Treatment treatment, ElectrodeGame game, Vector3 at, Transform start, Mesh mesh, Color cableColor)
    {
        // The target stays at the root's origin, so the positions below are in the root's units.
        var target = treatment.AddTarget(game, "Electrode", treatment.Root, default);
        // The spot is not a child of the body, so the body's place and scale are applied by hand.
        // The point (-2.1, 2.7) becomes x = -1.68 and y = -3.9 + 2.16 = -1.74. The jolt of the
        // body does not move it.
        var spot = s.Put("Spot", InjuryArt.Spot, Paints.Matte, target.Object, BodyPlace + at * BodyScale, default, BodyScale);
        var pulse = Treatment.Pulse(spot, Curve.Lines((0, 1), (0.3f, 1.18f), (0.6f, 1)), 0.6f);
        pulse.scaleCurveMultiplier = BodyScale;
        target.animationWhenActive = [pulse];
        target.target = spot.Transform;
        // The start position is read once, while the scene is built; the cable, in contrast, keeps
        // following the start transform.
        var electrode = s.Put("Thing", mesh, Paints.Gloss, target.Object, start.Position);
        target.movableElement = electrode.Transform;
        var cable = s.Object("Cable", target.Object).Add<Cable>();
        cable.from = start;
        cable.to = electrode.Transform;
        // Cable draws through this renderer and looks it up on its own object, so it has to be
        // added to the same one.
        var line = cable.Object.Add<LineRenderer>();
        line.SharedMaterial = s.Shared("clinic cable", static () => Surface.Soft("clinic cable", SoftPictures.Bead));
        line.StartWidth = 0.3f;
        line.EndWidth = 0.3f;
        line.StartColor = cableColor;
        line.EndColor = cableColor;
        target.objectsToEnable = [treatment.AddSparkle(target.Object, BodyPlace + at * BodyScale - new Vector3(0, 0, 2), 2.4f)];
    }
}
