namespace GameContent;

/// <summary>
/// A road of light through the air, up and down and from side to side. It carries a car that stays on it and makes it faster. When
/// the car leaves it in a bend, a ramp lights up ahead, once per run, and leads back onto the road.
/// </summary>
internal sealed class LightRoad : Component
{
    private const float Width = 8.4f;

    /// <summary>In the first bend nobody knows yet how far he has to move.</summary>
    private const float FirstWidth = 11.5f;

    private static readonly Color Deck = Color.Hex("2A2F5E");

    /// <summary>Metres of it that are straight: everybody comes on, and sees the first bend.</summary>
    public float straight;

    /// <summary>Over which its last bend ends.</summary>
    private const float Easing = 30;

    /// <summary>Metres that it climbs, less and less: who leaves it in the first bend does not come down on it again.</summary>
    private float Climb => straight + 60;

    // As shares of the way: of the first climb, and of the hills behind it.
    private const float Steep = 0.2f;
    private const float Gentle = 0.12f;

    /// <summary>From crest to crest, about.</summary>
    private const float Hill = 110;

    // Metres: of the vehicle's origin above it, and how far below it somebody is that it still takes up.
    private const float Above = 0.25f;
    private const float Catch = 1.6f;

    /// <summary>Metres above it from which it draws him down, and how fast, in metres a second.</summary>
    private const float Pull = 8;
    private const float Sinking = 12;

    /// <summary>Metres beside it where nobody has fallen yet.</summary>
    private const float Edge = 0.7f;

    /// <summary>How soon the vehicle follows it up and down, and how soon it leans as it does.</summary>
    private const float Grip = 9;
    private const float Leaning = 8;

    /// <summary>Metres a second each second.</summary>
    private const float Push = 3;

    /// <summary>Metres a second that it gives at most.</summary>
    private const float Most = 9;

    /// <summary>
    /// Up to this speed, in metres a second, the finger does all the steering. The road leads faster cars along, or a better engine
    /// would make its bends harder.
    /// </summary>
    private const float Usual = 42;

    /// <summary>Seconds that a car falls until it meets the ramp.</summary>
    private const float Notice = 1.15f;

    /// <summary>Metres by which the ramp begins beside the falling car, so that it has to be steered to.</summary>
    private const float Aside = 7;

    /// <summary>Metres.</summary>
    private const float RampLength = 48;

    /// <summary>Metres: its height where it begins, where it ends, from bend to bend, and how far they go to the side.</summary>
    public float lip, end, wave, swing;

    /// <summary>From this speed on, in metres a second, the road leads a car through the bends by itself.</summary>
    public float banked;

    public SceneObject lights = null!;

    /// <summary>Dark until somebody falls.</summary>
    public SceneObject ramp = null!;

    private bool _isRidden, _hasFallen, _isOnRamp;
    private float _given;

    /// <summary>Where the ramp begins, and where it meets the road.</summary>
    private Vector3 _foot, _top;

    /// <summary>Its middle.</summary>
    public Vector3 At(float z)
    {
        // Everybody leaves it in the middle, and with a rise.
        var wide = z < straight ? 0 : swing * Maths.Clamp01((end - z) / Easing);
        var hills = Math.Max(MathF.Round((end - Climb) / Hill), 1);
        var length = (end - Climb) / hills;
        var high =
            z < Climb
                ? Steep * z * (1 - z / (2 * Climb))
                : Steep * Climb / 2 + Gentle * length / MathF.Tau * MathF.Sin((z - Climb) * MathF.Tau / length);
        return new Vector3(wide * MathF.Sin((z - straight) * MathF.Tau / wave), lip + high, z);
    }

    /// <summary>To each side.</summary>
    private float HalfAt(float z) => Maths.Lerp(FirstWidth, Width, (z - straight - wave / 4) / (wave / 4)) / 2;

    /// <summary>The middle of what he is on.</summary>
    private Vector3 WayAt(float z) => _isOnRamp ? Vector3.Lerp(_foot, _top, (z - _foot.Z) / (_top.Z - _foot.Z)) : At(z);

    protected override void PhysicsStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: { Kinematic: false } body } vehicle
            || GameManager.win
        )
            return;
        var at = body.Position;
        var speed = body.Velocity;
        if (vehicle.afterFirstHit)
        {
            // It would lie over him.
            lights.SetActive(false);
            ramp.SetActive(false);
            return;
        }
        if (_hasFallen && !ComesBack(vehicle))
            return;
        _isOnRamp &= at.Z < _top.Z;
        var middle = WayAt(at.Z);
        var next = WayAt(at.Z + 1);
        var slope = next.Y - middle.Y;
        var high = at.Y - middle.Y - Above;
        var isOn = _isOnRamp || at.Z < end && Math.Abs(at.X - middle.X) < HalfAt(at.Z) + Edge && high is > -Catch and < Pull;
        if (_isRidden && !isOn)
            body.Spin = Vector3.Zero;
        if (!isOn && at.Z < end - Easing && (_isRidden || high < -Catch))
            LightRamp(vehicle);
        _isRidden = isOn;
        vehicle.Get<FlyingPose>()?.isCarried = isOn;
        if (!isOn)
            return;
        var led = (next.X - middle.X) * speed.Z * Time.Delta * (_isOnRamp ? 1 : Maths.InverseLerp(Usual, banked, speed.Z));
        body.Position += new Vector3(led, 0, 0);
        vehicle.Get<AirSteering>()?.Lead(led);
        var gain = Math.Min(Push * Time.Delta, Most - _given);
        _given += gain;
        speed.Z += gain;
        body.Velocity = speed with { Y = slope * speed.Z - Math.Min(high * Grip, Sinking) };
        var pitch = MathF.Asin(Maths.Clamp(vehicle.Transform.Forward.Y, -1, 1)) - MathF.Atan(slope);
        body.Spin = new Vector3(pitch * Leaning, 0, 0);
    }

    /// <summary>The road goes out, or it would lie before all that there is to be seen from below.</summary>
    private void LightRamp(RearWheelDrive vehicle)
    {
        var body = vehicle.Rigid;
        var at = body.Position;
        var isFirst = _top.Z == 0;
        _hasFallen = true;
        lights.SetActive(false);
        if (!isFirst)
            return;
        var fall = body.Velocity * Notice + PhysicsWorld.Gravity * (Notice * Notice / 2);
        var passes = vehicle.Get<AirSteering>()?.PassesAt(at.Z + fall.Z) ?? at.X;
        _foot = (at + fall) with { X = passes - Math.Sign(passes) * Aside };
        _top = At(Math.Min(_foot.Z + RampLength, end)) with { Z = _foot.Z + RampLength };
        var way = _top - _foot;
        ramp.Transform.Position = _foot;
        ramp.Transform.Rotation = Maths.LookRotation(Maths.Normalise(way), Vector3.UnitY);
        ramp.SetActive(true);
        SfxManager.Instance?.PlaySound(ClipType.upgrade);
        // Who is new is still told to stay on the road, beside the hand. Once is enough.
        var hint = Search.First<SteeringHint>();
        hint?.Tell("aim_light_ramp");
        if (hint is not { IsShown: true })
            Search.First<SpeedGain>()?.ShowWord("aim_light_ramp");
    }

    /// <summary>He comes down where the ramp begins. Beside it and behind it he falls on.</summary>
    private bool ComesBack(RearWheelDrive vehicle)
    {
        var body = vehicle.Rigid;
        if (!ramp.ActiveSelf || body.Position.Z > _top.Z)
            return false;
        if (body.Position.Z < _foot.Z)
            return false;
        if (Math.Abs(body.Position.X - _foot.X) > Width / 2)
        {
            ramp.SetActive(false);
            return false;
        }
        _hasFallen = false;
        _isOnRamp = true;
        Search.First<SteeringHint>()?.Tell("aim_light");
        lights.SetActive(true);
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
        PipeFire.Feed(vehicle);
        return true;
    }

    /// <summary>A dark road between two rails, with arrows on it as on the ramp. From below, the town is seen through it.</summary>
    public Mesh Look()
    {
        const float pitch = 3, arrow = 6, length = 2.6f;
        var mesh = new MeshBuilder(1159) { Variation = 0 };
        for (var z = 1f; z < end; z += pitch)
        {
            var near = At(z);
            var far = At(Math.Min(z + pitch, end));
            var nearHalf = HalfAt(near.Z) * Vector3.UnitX;
            var farHalf = HalfAt(far.Z) * Vector3.UnitX;
            mesh.Paint(Deck).Face(near - Vector3.UnitY, near - nearHalf, far - farHalf, far + farHalf, near + nearHalf);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(side < 0 ? NeonThings.Pink : NeonThings.Cyan).Beam(near + side * nearHalf, far + side * farHalf, 0.4f);
        }
        for (var (z, i) = (4f, 0); z + arrow < end; z += arrow, i++)
        {
            mesh.Paint(i % 2 == 0 ? NeonThings.Yellow : NeonThings.Cyan);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Face(
                    At(z) - Vector3.UnitY,
                    On(z + length, 0),
                    On(z + length + 1.4f, 0),
                    On(z + 1.4f, side * 0.8f * Width / 2),
                    On(z, side * 0.8f * Width / 2)
                );
        }
        AddSigns(mesh);
        return mesh.Build("light road");

        Vector3 On(float z, float aside) => At(z) + new Vector3(aside, 0.08f, 0);
    }

    /// <summary>Where the road turns away from who goes straight on, arrows stand before him and point along it.</summary>
    private void AddSigns(MeshBuilder mesh)
    {
        const int signs = 3;
        const float pitch = 7, size = 1.5f, thick = 0.9f, high = 2.6f;
        mesh.Paint(NeonThings.Yellow);
        for (var (turn, i) = (straight, 0); turn < end - Easing; turn = straight + wave / 4 + i++ * wave / 2)
        {
            var way = Math.Sign(At(turn + wave / 8).X - At(turn).X);
            for (var sign = 0; sign < signs; sign++)
            {
                var z = turn + wave / 12 + sign * pitch;
                var middle = At(z) + new Vector3(-way * (HalfAt(z) + size), high, 0);
                foreach (var half in (ReadOnlySpan<int>)[-1, 1])
                    mesh.Face(
                        middle + Vector3.UnitZ,
                        middle + new Vector3(way * size, 0, 0),
                        middle + new Vector3(way * (size - thick), 0, 0),
                        middle + new Vector3(-way * size, half * size, 0),
                        middle + new Vector3(-way * (size - thick), half * size, 0)
                    );
            }
        }
    }

    /// <summary>Brighter than the road: it is all that still shines.</summary>
    public static Mesh Ramp => ContentStore.Shared("mesh light ramp", static () =>
    {
        const float half = Width / 2, pitch = 6, tip = 4;
        var mesh = new MeshBuilder(1160) { Variation = 0 };
        mesh.Paint(Deck).Face(-Vector3.UnitY, new(-half, 0, 0), new(-half, 0, RampLength), new(half, 0, RampLength), new(half, 0, 0));
        mesh.Paint(NeonThings.Yellow);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Beam(new(side * half, 0, 0), new(side * half, 0, RampLength), 0.6f);
            for (var z = 0f; z + pitch < RampLength; z += pitch)
                mesh.Face(
                    new(0, -1, z),
                    new(0, 0.08f, z + tip),
                    new(0, 0.08f, z + tip + 2),
                    new(side * 0.8f * half, 0.08f, z + 2),
                    new(side * 0.8f * half, 0.08f, z)
                );
        }
        return mesh.Build("light ramp");
    });
}
