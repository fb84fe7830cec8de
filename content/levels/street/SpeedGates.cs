using static Game.MathMultiplierController;

namespace GameContent;

/// <summary>
/// Gates on a slope: a green one makes the vehicle faster at once, a red one slower, by what stands on it. Nobody loses at the
/// first ones.
/// </summary>
internal sealed class SpeedGates : Component
{
    /// <summary>Of each row, in miles an hour, and what stands beside them.</summary>
    private static readonly (int Good, int Other)[] Gains = [(11, 5), (9, -9), (10, -10)];

    /// <summary>Metres a second.</summary>
    private const float Mile = 0.447f;

    /// <summary>The share of what they gave that the slope takes again on the way down: the leap has it back.</summary>
    private const float Lost = 0.2f;

    /// <summary>The number behind the gates never falls below 0, and begins here.</summary>
    private const int Start = 20;

    // Points of the slope: before the first row, and from one to the next, with room to go from side to side.
    private const int First = 32;
    private const int Pitch = 21;

    private const float Width = 6.6f;
    private const float Height = 5.4f;

    /// <summary>Who only comes near it has not steered for it.</summary>
    private const float Touched = 5.2f;

    // Metres from the middle. Who drives straight on passes beside a single one.
    private const float Aside = 3.5f;
    private const float SingleAside = 4.9f;

    /// <summary>A better and a worse one in each row, anyhow.</summary>
    public static void PutPairs(SceneBuilder s, SceneObject scenery, Vector3[] slope)
    {
        foreach (var row in PutRows(s, scenery, slope))
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                PutGate(s, row, side * Aside);
    }

    /// <summary>A green one in each row.</summary>
    /// <param name="sideAt">Negative: to the left of that point of the slope.</param>
    public static void PutSingle(SceneBuilder s, SceneObject scenery, Vector3[] slope, Func<int, float> sideAt)
    {
        var rows = PutRows(s, scenery, slope);
        for (var i = 0; i < rows.Length; i++)
            PutGate(s, rows[i], MathF.Sign(sideAt(First + i * Pitch)) * SingleAside);
    }

    private static SceneObject[] PutRows(SceneBuilder s, SceneObject scenery, Vector3[] slope)
    {
        var gates = s.Object("Gates", scenery).Add<MathMultiplierController>();
        gates.minMaxPosDiffX = SlopeCourse.Reach;
        gates.matPositive = Glass("gate good", ScreenLook.Green);
        gates.matNegative = Glass("gate bad", ScreenLook.Red);
        gates.Object.Add<SpeedGates>();
        var rows = new SceneObject[Gains.Length];
        for (var i = 0; i < rows.Length; i++)
            rows[i] = s.Object("Row", gates.Object, slope[First + i * Pitch]).Add<MathWallRow>().Object;
        return rows;
    }

    private static Material Glass(string name, Color color) =>
        ContentStore.Shared(
            name,
            () =>
                new Surface
                {
                    Light = SurfaceLight.Unlit,
                    Colors = SurfaceColor.Material,
                    Color = color.WithAlpha(0.55f),
                    Blend = SurfaceBlend.Fade,
                    TwoSided = true,
                }.Make(name)
        );

    private static void PutGate(SceneBuilder s, SceneObject row, float aside)
    {
        var gate = s.Put(
            "Gate",
            s.Shared(
                "mesh speed gate",
                static () => new MeshBuilder().Box(Vector3.Zero, new Vector3(Width, Height, 0.2f)).Build("speed gate")
            ),
            Glass("gate good", ScreenLook.Green),
            row,
            new Vector3(aside, 2.9f, 0)
        );
        gate.AddZone(new Vector3(Touched, Height, 1));
        // Later than the pane, which changes its colour.
        s.Put("Frame", s.Shared("mesh speed gate frame", Frame), Paints.Matte, gate);
        gate.Add<MathWall>();
        // Seen over the roof of the vehicle.
        var text = s.Object("Text", gate, new Vector3(0, 1.3f, -0.3f)).Add<TextMesh>();
        text.Font = GameFonts.Screen;
        text.FontSize = 64;
        text.CharacterSize = 0.42f;
        text.Anchor = Alignment.MiddleCenter;
        text.Object.Add<CameraMirrorObjectScaler>().mirrorVerticallyObjects = [text.Transform];
    }

    private static Mesh Frame()
    {
        var mesh = new MeshBuilder(86) { Variation = 0.02f }.Paint(Palette.White);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Box(new(side * (Width / 2 - 0.1f), 0, 0), new(0.32f, Height + 0.2f, 0.4f), 0.05f);
            mesh.Box(new(0, side * 2.65f, 0), new(Width, 0.32f, 0.4f), 0.05f);
        }
        return mesh.Build("speed gate frame");
    }

    private (float Z, TextMesh[] Numbers)[] _rows = [];

    protected override void OnFirstFrame()
    {
        _rows = [.. AllBelow<MathWallRow>().Select(static row => (row.Transform.Position.Z, row.AllBelow<TextMesh>().ToArray()))];
        var gates = Get<MathMultiplierController>()!;
        gates.AddCustomValue(Start);
        var rows = AllBelow<MathWallRow>();
        for (var i = 0; i < rows.Count; i++)
        {
            var good = Chance.Range(0, rows[i].walls.Length);
            for (var side = 0; side < rows[i].walls.Length; side++)
            {
                var gain = side == good ? Gains[i].Good : Gains[i].Other;
                var sum = new MathActionParams(gain > 0 ? MathActionEnum.add : MathActionEnum.subtract, Math.Abs(gain));
                rows[i].walls[side].SetWall(sum, gates.MathMaterial(sum.mathAction));
            }
        }
        MultiplierValueChangedEvent += Push;
        RearWheelDrive.AdditionalEvents.OnCarJumpEvent += Leap;
    }

    /// <summary>Only those that come next: through their panes one would read the others, too.</summary>
    protected override void FrameStep()
    {
        var isNext = true;
        foreach (var (z, numbers) in _rows)
        {
            var isAhead = z > RearWheelDrive.WorldPos.Z;
            foreach (var number in numbers)
                number.OrNone()?.Enabled = isAhead && isNext && GameManager.inGameplay;
            isNext &= !isAhead;
        }
    }

    protected override void OnDestroyed()
    {
        MultiplierValueChangedEvent -= Push;
        RearWheelDrive.AdditionalEvents.OnCarJumpEvent -= Leap;
    }

    private static void Leap() => Add((MultiplierValue - Start) * Mile * Lost);

    private static void Add(float speed)
    {
        if (NewCarCounterManager.Instance?.CarScript is { } vehicle)
            vehicle.Rigid.Velocity += vehicle.Transform.Forward * speed;
    }

    private static void Push(int before, int after)
    {
        if (before == after)
            return;
        var gain = (after - before) * Mile;
        Add(gain);
        SfxManager.Instance?.PlaySound(gain > 0 ? ClipType.boostStart : ClipType.buttonInactive);
        Search.First<SpeedGain>()?.Show(gain);
        if (gain <= 0 || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        PipeFire.Feed(vehicle);
        CameraMove.Instance?.Get<RunView>()?.Widen();
    }
}
