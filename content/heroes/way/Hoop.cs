namespace GameContent;

/// <summary>A hoop of light. The low ones, for which a runner with jets has to let himself fall, throw him up the higher.</summary>
internal sealed class Hoop : Component
{
    private const float Radius = 4;
    private const int Worth = 50;

    // Of those that drift, on the second level: metres to each side, and seconds.
    private const float Drift = 3;
    private const float Period = 4;

    /// <summary>Metres between those of a tunnel, on the third.</summary>
    private const float Apart = 7;
    private const int Tunnel = 3;

    /// <summary>Below the way of who only glides.</summary>
    public bool isLow;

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
                (sway.way, sway.period, sway.phase) = (new Vector3(Drift, 0, 0), Period, Chance.Value);
                Put(s, drifting, side < 0, 1);
                break;
            default:
                for (var i = 0; i < Tunnel; i++)
                    // One lamp lights the whole tunnel.
                    Put(s, s.Object("Part", stop, new Vector3(0, 0, (i - 1) * Apart)), side < 0, 1f / Tunnel).Get<Light>()!.Enabled = i == 1;
                break;
        }
    }

    /// <param name="share">Of all that a stop gives.</param>
    private static SceneObject Put(SceneBuilder s, SceneObject place, bool isLow, float share)
    {
        place.Add<Hoop>().isLow = isLow;
        var color = isLow ? Palette.Yellow : Palette.Cyan;
        var seen = NightThings.PutHoop(s, place, Radius, color);
        var turn = seen.Add<RotateConstant>();
        (turn.axis1, turn.angleSpeed) = (Vector3.UnitZ, 1.5f);
        var pass = AirThrow.Put(s, place, new Vector3(2 * Radius, 2 * Radius, 2));
        (pass.lift, pass.push, pass.rim) = (share * (isLow ? 9 : 2), share * (isLow ? 0.16f : 0.09f), seen);
        pass.AddRush(s, color, Radius);
        pass.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange((int)(share * Worth), (int)(share * Worth));
        return seen;
    }
}
