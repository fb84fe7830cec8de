namespace GameContent;

/// <summary>
/// A road of light through the air, up and down and from side to side. A car that stays on the road gets faster. A fast car can jump
/// across a bend and land on the road again. When a car falls below the road, a ramp that leads back to the road appears in front of it,
/// but only once per run.
/// </summary>
internal sealed class LightRoad : Component
{
    private const float Width = 8.4f;

    /// <summary>
    /// Width of the road in the first bend, in metres. The road is wide there, because players don't know yet how far they have to steer.
    /// </summary>
    private const float FirstWidth = 11.5f;

    private static readonly Color Deck = Color.Hex("2A2F5E");

    /// <summary>
    /// Length of the road's straight beginning, in metres. All vehicles land on this part, and players see the first bend ahead.
    /// </summary>
    public float straightLength;

    /// <summary>The road gets straight again over this distance before its end, in metres.</summary>
    private const float EndStraight = 30;

    /// <summary>
    /// Length of the first climb, in metres. The road still climbs in the first bend. A car that goes straight on there is soon below the
    /// road and can't land on it again.
    /// </summary>
    private float ClimbLength => straightLength + 60;

    /// <summary>Slope of the first climb, in metres of height for each metre of length.</summary>
    private const float ClimbSlope = 0.2f;

    /// <summary>Slope of the hills after the first climb, in metres of height for each metre of length.</summary>
    private const float HillSlope = 0.12f;

    /// <summary>Approximate distance from one hill to the next, in metres.</summary>
    private const float HillSpacing = 110;

    /// <summary>Height of a vehicle's origin above the road, in metres.</summary>
    private const float OriginHeight = 0.25f;

    /// <summary>A vehicle that is at most this far below the road gets back onto it, in metres.</summary>
    private const float CatchBelow = 1.6f;

    /// <summary>The road pulls down vehicles up to this height above it, in metres.</summary>
    private const float PullHeight = 8;

    /// <summary>Speed at which the road pulls down vehicles, in metres per second.</summary>
    private const float PullSpeed = 12;

    /// <summary>A vehicle may be this far beside the road without falling, in metres.</summary>
    private const float EdgeMargin = 0.7f;

    /// <summary>How fast a vehicle returns to the height of the road, in metres per second for each metre of difference.</summary>
    private const float FollowRate = 9;

    /// <summary>How fast a vehicle tilts to the slope of the road, in radians per second for each radian of difference.</summary>
    private const float TiltRate = 8;

    /// <summary>How fast the road accelerates a vehicle, in metres per second squared.</summary>
    private const float Acceleration = 3;

    /// <summary>The most speed that the road adds, in metres per second.</summary>
    private const float LargestGain = 9;

    /// <summary>How long a car that has left the road falls before it reaches the ramp that leads back, in seconds.</summary>
    private const float FallTime = 1.15f;

    /// <summary>
    /// Sideways distance from a falling car to the ramp that leads back to the road, in metres. Players have to steer to it.
    /// </summary>
    private const float RampOffset = 7;

    private const float RampLength = 48;

    /// <summary>Height of the road at its beginning, in metres.</summary>
    public float startHeight;

    /// <summary>Distance from the end of the starting ramp to the end of the road, in metres.</summary>
    public float end;

    /// <summary>Length of a bend to the left and one to the right together, in metres.</summary>
    public float bendLength;

    /// <summary>How far the bends reach to each side, in metres. A negative value swaps left and right.</summary>
    public float bendWidth;

    public SceneObject lights = null!;

    /// <summary>The ramp back to the road. It is dark until a car falls.</summary>
    public SceneObject ramp = null!;

    private bool _isOnRoad;
    private bool _hasFallen;
    private bool _isOnRamp;

    /// <summary>The speed that the road has added so far, in metres per second.</summary>
    private float _speedAdded;

    /// <summary>Where the ramp that leads back to the road begins.</summary>
    private Vector3 _rampStart;

    /// <summary>Where the ramp for fallen cars meets the road.</summary>
    private Vector3 _rampEnd;

    /// <summary>Returns the point in the middle of the road at the given z.</summary>
    public Vector3 At(float z)
    {
        // Toward its end, the road rises, and its bends get narrower and disappear. All vehicles therefore leave it at x = 0.
        var wide = z < straightLength ? 0 : bendWidth * Maths.Clamp01((end - z) / EndStraight);
        var hills = Math.Max(MathF.Round((end - ClimbLength) / HillSpacing), 1);
        var length = (end - ClimbLength) / hills;
        var high =
            z < ClimbLength
                ? ClimbSlope * z * (1 - z / (2 * ClimbLength))
                : ClimbSlope * ClimbLength / 2 + HillSlope * length / MathF.Tau * MathF.Sin((z - ClimbLength) * MathF.Tau / length);
        return new Vector3(wide * MathF.Sin((z - straightLength) * MathF.Tau / bendLength), startHeight + high, z);
    }

    /// <summary>Half the road's width.</summary>
    private float HalfAt(float z) => Maths.Lerp(FirstWidth, Width, (z - straightLength - bendLength / 4) / (bendLength / 4)) / 2;

    /// <summary>The middle of the road, or of the ramp that leads back to it if the car is on that ramp.</summary>
    private Vector3 PathAt(float z) =>
        _isOnRamp ? Vector3.Lerp(_rampStart, _rampEnd, (z - _rampStart.Z) / (_rampEnd.Z - _rampStart.Z)) : At(z);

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
            // Hide the road: otherwise it would cover the car.
            lights.SetActive(false);
            ramp.SetActive(false);
            return;
        }
        if (_hasFallen && !LandsOnRamp(vehicle))
            return;
        _isOnRamp &= at.Z < _rampEnd.Z;
        var middle = PathAt(at.Z);
        var next = PathAt(at.Z + 1);
        var slope = next.Y - middle.Y;
        var high = at.Y - middle.Y - OriginHeight;
        var isOn =
            _isOnRamp
            || at.Z < end && Math.Abs(at.X - middle.X) < HalfAt(at.Z) + EdgeMargin && high is > -CatchBelow and < PullHeight;
        if (_isOnRoad && !isOn)
            body.Spin = Vector3.Zero;
        if (!isOn && at.Z < end - EndStraight && high < -CatchBelow)
            LightRamp(vehicle);
        _isOnRoad = isOn;
        vehicle.Get<FlyingPose>()?.isCarried = isOn;
        if (!isOn)
            return;
        if (_isOnRamp)
        {
            var led = (next.X - middle.X) * speed.Z * Time.Delta;
            body.Position += new Vector3(led, 0, 0);
            vehicle.Get<AirSteering>()?.Lead(led);
        }
        var gain = Math.Min(Acceleration * Time.Delta, LargestGain - _speedAdded);
        _speedAdded += gain;
        speed.Z += gain;
        body.Velocity = speed with { Y = slope * speed.Z - Math.Min(high * FollowRate, PullSpeed) };
        var pitch = MathF.Asin(Maths.Clamp(vehicle.Transform.Forward.Y, -1, 1)) - MathF.Atan(slope);
        body.Spin = new Vector3(pitch * TiltRate, 0, 0);
    }

    /// <summary>
    /// Called when a car has fallen below the road. Hides the road, because it would block the view from below. The first time in a run,
    /// also shows the ramp that leads back to the road.
    /// </summary>
    private void LightRamp(RearWheelDrive vehicle)
    {
        var body = vehicle.Rigid;
        var at = body.Position;
        var isFirst = _rampEnd.Z == 0;
        _hasFallen = true;
        lights.SetActive(false);
        if (!isFirst)
            return;
        var fall = body.Velocity * FallTime + PhysicsWorld.Gravity * (FallTime * FallTime / 2);
        var passes = vehicle.Get<AirSteering>()?.PassesAt(at.Z + fall.Z) ?? at.X;
        _rampStart = (at + fall) with { X = passes - Math.Sign(passes) * RampOffset };
        _rampEnd = At(Math.Min(_rampStart.Z + RampLength, end)) with { Z = _rampStart.Z + RampLength };
        var direction = _rampEnd - _rampStart;
        ramp.Transform.Position = _rampStart;
        ramp.Transform.Rotation = Maths.LookRotation(Maths.Normalise(direction), Vector3.UnitY);
        ramp.SetActive(true);
        SfxManager.Instance?.PlaySound(ClipType.upgrade);
        // Tell players to steer to the ramp: in the steering hint if it is still visible, otherwise by a word that appears once.
        var hint = Search.First<SteeringHint>();
        hint?.Tell("aim_light_ramp");
        if (hint is not { IsShown: true })
            Search.First<SpeedGain>()?.ShowWord("aim_light_ramp");
    }

    /// <summary>
    /// Whether the car has landed on the beginning of the ramp that leads back to the road. Otherwise it goes on falling.
    /// </summary>
    private bool LandsOnRamp(RearWheelDrive vehicle)
    {
        var body = vehicle.Rigid;
        if (!ramp.ActiveSelf || body.Position.Z > _rampEnd.Z)
            return false;
        if (body.Position.Z < _rampStart.Z)
            return false;
        if (Math.Abs(body.Position.X - _rampStart.X) > Width / 2)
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

    /// <summary>The road's mesh: a dark surface with arrows, between two rails. From below it is transparent.</summary>
    public Mesh RoadMesh()
    {
        const float pitch = 3;
        const float arrow = 6;
        const float length = 2.6f;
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

        Vector3 On(float z, float offset) => At(z) + new Vector3(offset, 0.08f, 0);
    }

    /// <summary>Arrows that stand where the road turns away, and point along it.</summary>
    private void AddSigns(MeshBuilder mesh)
    {
        const int signs = 3;
        const float pitch = 7;
        const float size = 1.5f;
        const float thick = 0.9f;
        const float high = 2.6f;
        mesh.Paint(NeonThings.Yellow);
        for (var (turn, i) = (straightLength, 0); turn < end - EndStraight; turn = straightLength + bendLength / 4 + i++ * bendLength / 2)
        {
            var direction = Math.Sign(At(turn + bendLength / 8).X - At(turn).X);
            for (var sign = 0; sign < signs; sign++)
            {
                var z = turn + bendLength / 12 + sign * pitch;
                var middle = At(z) + new Vector3(-direction * (HalfAt(z) + size), high, 0);
                foreach (var half in (ReadOnlySpan<int>)[-1, 1])
                    mesh.Face(
                        middle + Vector3.UnitZ,
                        middle + new Vector3(direction * size, 0, 0),
                        middle + new Vector3(direction * (size - thick), 0, 0),
                        middle + new Vector3(-direction * size, half * size, 0),
                        middle + new Vector3(-direction * (size - thick), half * size, 0)
                    );
            }
        }
    }

    /// <summary>
    /// Mesh of the ramp that leads fallen cars back to the road. When a car falls, the road's light goes out, and only this ramp shines.
    /// </summary>
    public static Mesh RampMesh => ContentStore.Shared("mesh light ramp", static () =>
    {
        const float half = Width / 2;
        const float pitch = 6;
        const float tip = 4;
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
