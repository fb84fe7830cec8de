namespace GameContent;

/// <summary>
/// A road of light through the air, up and down and from side to side. It carries whoever stays on it, makes him faster, and
/// throws him off its end at the target; who leaves it in a bend falls.
/// </summary>
internal sealed class LightRoad : Component
{
    private const float Width = 8.4f;

    private static readonly Color Deck = Color.Hex("2A2F5E");

    /// <summary>Metres of it that are straight: everybody comes on, and sees the first bend.</summary>
    public float straight = 30;

    /// <summary>Over which its last bend ends.</summary>
    private const float Easing = 30;

    /// <summary>Metres that it climbs, less and less: who leaves it in the first bend does not come down on it again.</summary>
    private float Climb => straight + 60;

    // As shares of the way: of the first climb, and of the hills behind it.
    private const float Steep = 0.2f;
    private const float Gentle = 0.12f;

    /// <summary>From crest to crest, about.</summary>
    private const float Hill = 110;

    /// <summary>Upward, as a share of the speed, for who leaves it: the fast ones come down on it again behind a bend.</summary>
    private const float Toss = 0.12f;

    /// <summary>Metres from where they leave it to where they are on it again.</summary>
    private const float Gap = 50;

    /// <summary>Metres before the target where the leap off its end has done its work.</summary>
    private const float Home = 12;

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

    /// <summary>The share of his speed that somebody loses in a second who has fallen into the street.</summary>
    private const float StreetDrag = 0.8f;

    /// <summary>Metres a second each second.</summary>
    private const float Push = 3;

    /// <summary>Metres a second that it gives at most.</summary>
    private const float Most = 9;

    /// <summary>Metres: its height where it begins, where it ends, from bend to bend, and how far they go to the side.</summary>
    public float lip, end, wave, swing;

    public SceneObject lights = null!;

    /// <summary>The same road in red.</summary>
    public SceneObject alarm = null!;

    // Seconds that it blinks behind somebody who has fallen off it, and of each time.
    private const float Alarm = 0.9f;
    private const float Blink = 0.15f;

    private bool _isRidden, _hasLeapt, _hasFallen;
    private float _given;
    private float _sinceFall;

    /// <summary>Its middle.</summary>
    public Vector3 At(float z)
    {
        // Everybody leaves it in the middle, and with a rise.
        var wide = z < straight ? 0 : swing * Maths.Clamp01((end - z) / Easing);
        var hills = Math.Max(MathF.Round((end - Climb) / Hill), 1);
        var length = (end - Climb) / hills;
        var high = z < Climb ? Steep * z * (1 - z / (2 * Climb)) : Steep * Climb / 2 + Gentle * length / MathF.Tau * MathF.Sin((z - Climb) * MathF.Tau / length);
        return new Vector3(wide * MathF.Sin((z - straight) * MathF.Tau / wave), lip + high, z);
    }

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: { Kinematic: false } body } vehicle || GameManager.win)
            return;
        var (at, speed) = (body.Position, body.Velocity);
        if (vehicle.afterFirstHit)
        {
            // It would lie over him.
            lights.SetActive(false);
            // Nobody loses metres again that he has come.
            body.Velocity = speed with { Z = Math.Max(speed.Z, 0) } * (1 - StreetDrag * Time.Delta);
            return;
        }
        var (middle, slope) = (At(at.Z), At(at.Z + 1).Y - At(at.Z).Y);
        var high = at.Y - middle.Y - Above;
        if (high < -Catch && !_hasLeapt && !_hasFallen)
        {
            _hasFallen = true;
            lights.SetActive(false);
            Search.First<SpeedGain>()?.Call("aim_light");
        }
        var isOn = !_hasFallen && at.Z < end && Math.Abs(at.X - middle.X) < Width / 2 + Edge && high is > -Catch and < Pull;
        if (_isRidden && !isOn)
        {
            _hasLeapt = at.Z > end - Easing;
            body.Spin = Vector3.Zero;
            if (!_hasLeapt)
                body.Velocity = speed with { Y = Math.Min(Math.Max(speed.Y, Toss * speed.Z), RiseTo(At(at.Z + Gap) + Above * Vector3.UnitY, body)) };
        }
        _isRidden = isOn;
        if (_hasLeapt)
            FlyHome(body);
        if (!isOn)
            return;
        var gain = Math.Min(Push * Time.Delta, Most - _given);
        _given += gain;
        speed.Z += gain;
        body.Velocity = speed with { Y = slope * speed.Z - Math.Min(high * Grip, Sinking) };
        var pitch = MathF.Asin(Maths.Clamp(vehicle.Transform.Forward.Y, -1, 1)) - MathF.Atan(slope);
        body.Spin = new Vector3(pitch * Leaning, 0, 0);
    }

    protected override void FrameStep()
    {
        // After that it would lie before all that there is to be seen from below.
        _sinceFall += _hasFallen ? Time.Delta : 0;
        alarm.SetActive(_hasFallen && _sinceFall < Alarm && _sinceFall % (2 * Blink) < Blink);
    }

    private static void FlyHome(Body body)
    {
        if (SceneTarget.Ins.OrNone() is { } target && Bullseye.MiddleOf(target) is var middle && middle.Z - body.Position.Z > Home)
            body.Velocity = body.Velocity with { Y = RiseTo(middle, body) };
    }

    /// <summary>Metres a second upward that bring him there in an arc.</summary>
    private static float RiseTo(Vector3 place, Body body)
    {
        var seconds = (place.Z - body.Position.Z) / Math.Max(body.Velocity.Z, 1);
        return (place.Y - body.Position.Y) / seconds - PhysicsWorld.Gravity.Y * seconds / 2;
    }

    /// <summary>A dark road between two rails, with arrows on it as on the ramp. From below, the town is seen through it.</summary>
    /// <param name="only">All that shines has this colour.</param>
    public Mesh Look(Color? only)
    {
        const float pitch = 3, arrow = 6, length = 2.6f;
        const float half = Width / 2;
        var mesh = new MeshBuilder(1159) { Variation = 0 };
        for (var z = 1f; z < end; z += pitch)
        {
            var (near, far) = (At(z), At(Math.Min(z + pitch, end)));
            mesh.Paint(Deck).Face(near - Vector3.UnitY, near - half * Vector3.UnitX, far - half * Vector3.UnitX, far + half * Vector3.UnitX, near + half * Vector3.UnitX);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(only ?? (side < 0 ? NeonThings.Pink : NeonThings.Cyan)).Beam(near + new Vector3(side * half, 0, 0), far + new Vector3(side * half, 0, 0), 0.4f);
        }
        for (var (z, i) = (4f, 0); z + arrow < end; z += arrow, i++)
        {
            mesh.Paint(only ?? (i % 2 == 0 ? NeonThings.Yellow : NeonThings.Cyan));
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Face(At(z) - Vector3.UnitY, On(z + length, 0), On(z + length + 1.4f, 0), On(z + 1.4f, side * 0.8f * half), On(z, side * 0.8f * half));
        }
        return mesh.Build("light road");

        Vector3 On(float z, float aside) => At(z) + new Vector3(aside, 0.08f, 0);
    }
}
