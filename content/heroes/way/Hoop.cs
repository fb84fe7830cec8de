namespace GameContent;

/// <summary>
/// A hoop that shines when it comes next. The low ones, for which a runner with jets has to let himself fall, throw him up the
/// higher.
/// </summary>
internal sealed class Hoop : Component
{
    private const float Radius = 4;
    private const float Thick = 0.38f;
    private const int Worth = 50;

    // Of those that drift, on the second level: metres to each side, and seconds.
    private const float Drift = 3;
    private const float Period = 4;

    /// <summary>Metres between those of a tunnel, on the third.</summary>
    private const float Apart = 7;
    private const int Tunnel = 3;

    /// <summary>Metres between the first and the last of those that come next together.</summary>
    private const float Together = 2.5f * Apart;

    /// <summary>Metres: the eye is above him, and sees him within a hoop already that he comes by a little higher or beside.</summary>
    private const float Higher = 3;
    private const float Wider = 1;

    /// <summary>Below the way of who only glides.</summary>
    public bool isLow;

    /// <summary>The hoop itself, and what it looks like before it comes next.</summary>
    private SceneObject _rim = null!;
    private Material _shining = null!, _dark = null!;
    private bool _hasLamp, _isNext = true;
    private List<Hoop> _all = [];

    /// <param name="side">On the left they hang low.</param>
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
                sway.way = new Vector3(Drift, 0, 0);
                sway.period = Period;
                sway.phase = Chance.Value;
                Put(s, drifting, side < 0, 1);
                break;
            default:
                for (var i = 0; i < Tunnel; i++)
                    // One lamp lights the whole tunnel.
                    Put(s, s.Object("Part", stop, new Vector3(0, 0, (i - 1) * Apart)), side < 0, 1f / Tunnel).Get<Light>()!.Enabled =
                        i == 1;
                break;
        }
    }

    /// <param name="share">Of all that a stop gives.</param>
    private static SceneObject Put(SceneBuilder s, SceneObject place, bool isLow, float share)
    {
        var hoop = place.Add<Hoop>();
        hoop.isLow = isLow;
        var color = isLow ? Palette.Yellow : Palette.Cyan;
        var seen = hoop._rim = NightThings.PutHoop(s, place, Radius, color, Thick);
        hoop._shining = NightThings.Neon(color);
        hoop._dark = NightThings.Neon(Color.Lerp(color, Palette.Navy, 0.8f));
        var turn = seen.Add<RotateConstant>();
        turn.axis1 = Vector3.UnitZ;
        turn.angleSpeed = 1.5f;
        var pass = AirThrow.Put(s, place, new Vector3(2 * Radius + Wider, 2 * Radius + Higher, 2));
        pass.Transform.LocalPosition = new Vector3(0, Higher / 2, 0);
        pass.lift = share * (isLow ? 7 : 3);
        pass.push = share * (isLow ? 0.14f : 0.08f);
        pass.rim = seen;
        if (isLow)
            AddSign(s, place);
        pass.AddRush(s, color, Radius);
        pass.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange((int)(share * Worth), (int)(share * Worth));
        return seen;
    }

    /// <summary>Down into it, as seen from afar.</summary>
    private static void AddSign(SceneBuilder s, SceneObject place)
    {
        var sign = s.Put("Down", AirThings.Up, Paints.Shining, place, new Vector3(0, Radius + 3, 0), new Vector3(0, 0, 180))
            .WithoutShadow()
            .Add<Swaying>();
        sign.way = new Vector3(0, 0.7f, 0);
        sign.period = 0.8f;
    }

    protected override void OnFirstFrame() => (_hasLamp, _all) = (_rim.Get<Light>()!.Enabled, Above<FlightWay>()!.AllBelow<Hoop>());

    protected override void FrameStep()
    {
        var from = RagdollController.Ins.OrNone()?.position.Z ?? 0;
        var next = float.PositiveInfinity;
        foreach (var hoop in _all)
            if (hoop.Transform.Position.Z > from)
                next = Math.Min(next, hoop.Transform.Position.Z);
        var isNext = Transform.Position.Z > from && Transform.Position.Z < next + Together;
        if (isNext == _isNext)
            return;
        _isNext = isNext;
        _rim.Get<MeshRenderer>()!.SharedMaterial = isNext ? _shining : _dark;
        _rim.Get<Light>()!.Enabled = isNext && _hasLamp;
    }
}
