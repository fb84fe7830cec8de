namespace GameContent;

/// <summary>
/// A hoop to fly through. The next hoop on the hero's way lights up. Low hoops throw the hero higher than others.
/// </summary>
internal sealed class Hoop : Component
{
    private const float Radius = 4;
    private const float Thickness = 0.38f;
    private const int Coins = 50;

    /// <summary>How far the hoops swing to each side in the second level, in metres.</summary>
    private const float Drift = 1.5f;

    /// <summary>Time in which the hoops move to and fro once in the second level, in seconds.</summary>
    private const float Period = 4;

    /// <summary>Distance between two hoops of a tunnel, in metres. Hoops form tunnels in the third level.</summary>
    private const float TunnelSpacing = 7;

    private const int HoopsPerTunnel = 3;

    /// <summary>Hoops up to this far behind the next hoop light up together with it, in metres.</summary>
    private const float LitTogether = 2.5f * TunnelSpacing;

    /// <summary>
    /// How far the trigger extends above the hoop, in metres. The camera is above the hero, so a hoop seems to be around him even if he
    /// passes a little above it.
    /// </summary>
    private const float ExtraHeight = 3;

    /// <summary>How much wider the trigger is than the hoop, in metres.</summary>
    private const float ExtraWidth = 1;

    /// <summary>The visible part of the hoop.</summary>
    private SceneObject _rim = null!;
    private Material _shining = null!;
    private Material _dark = null!;
    private bool _hasLamp, _isNext = true;
    private List<Hoop> _all = [];

    /// <param name="side">Side of the course: -1 for left, 1 for right. Hoops on the left hang low.</param>
    public static void Build(SceneBuilder s, SceneObject stop, int side)
    {
        switch (LevelSelectController.CurrentLevelIndex % 3)
        {
            case 0:
                Put(s, stop, side < 0, 1);
                break;
            case 1:
                var drifting = s.Object("Drifting", stop);
                var sway = drifting.Add<Swaying>();
                sway.reach = new Vector3(Drift, 0, 0);
                sway.period = Period;
                sway.phase = Chance.Value;
                Put(s, drifting, side < 0, 1);
                break;
            default:
                for (var i = 0; i < HoopsPerTunnel; i++)
                    // Only the middle hoop has a lamp, which lights the whole tunnel.
                    Put(s, s.Object("Part", stop, new Vector3(0, 0, (i - 1) * TunnelSpacing)), side < 0, 1f / HoopsPerTunnel)
                        .Get<Light>()!
                        .Enabled = i == 1;
                break;
        }
    }

    /// <param name="share">Fraction of the usual effect and coins that this hoop gives. The hoops of a tunnel share them.</param>
    private static SceneObject Put(SceneBuilder s, SceneObject place, bool isLow, float share)
    {
        var hoop = place.Add<Hoop>();
        var color = isLow ? Palette.Yellow : Palette.Cyan;
        var seen = hoop._rim = NightThings.PutHoop(s, place, Radius, color, Thickness);
        hoop._shining = NightThings.Neon(color);
        hoop._dark = NightThings.Neon(Color.Lerp(color, Palette.Navy, 0.8f));
        var turn = seen.Add<RotateConstant>();
        turn.axis1 = Vector3.UnitZ;
        turn.angleSpeed = 1.5f;
        var pass = AirThrow.Put(s, place, new Vector3(2 * Radius + ExtraWidth, 2 * Radius + ExtraHeight, 2));
        pass.Transform.LocalPosition = new Vector3(0, ExtraHeight / 2, 0);
        pass.lift = share * (isLow ? 3 : 1.2f);
        pass.push = share * (isLow ? 0.14f : 0.08f);
        pass.rim = seen;
        if (isLow)
            AddSign(s, place);
        pass.AddRush(s, color, Radius);
        pass.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange((int)(share * Coins), (int)(share * Coins));
        return seen;
    }

    /// <summary>An arrow that points down into a low hoop.</summary>
    private static void AddSign(SceneBuilder s, SceneObject place)
    {
        var sign = s.Put("Down", AirThings.Up, Paints.Shining, place, new Vector3(0, Radius + 3, 0), new Vector3(0, 0, 180))
            .WithoutShadow()
            .Add<Swaying>();
        sign.reach = new Vector3(0, 0.7f, 0);
        sign.period = 0.8f;
    }

    protected override void OnFirstFrame()
    {
        _hasLamp = _rim.Get<Light>()!.Enabled;
        _all = Above<FlightStops>()!.AllBelow<Hoop>();
    }

    protected override void FrameStep()
    {
        var from = RagdollController.Ins.OrNone()?.position.Z ?? 0;
        var next = float.PositiveInfinity;
        foreach (var hoop in _all)
            if (hoop.Transform.Position.Z > from)
                next = Math.Min(next, hoop.Transform.Position.Z);
        var isNext = Transform.Position.Z > from && Transform.Position.Z < next + LitTogether;
        if (isNext == _isNext)
            return;
        _isNext = isNext;
        _rim.Get<MeshRenderer>()!.SharedMaterial = isNext ? _shining : _dark;
        _rim.Get<Light>()!.Enabled = isNext && _hasLamp;
    }
}
