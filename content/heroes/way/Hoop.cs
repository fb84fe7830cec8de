namespace GameContent;

/// <summary>A hoop of light. The low ones, for which a runner with jets has to let himself fall, throw him up the higher.</summary>
internal static class Hoop
{
    private const float Radius = 4;
    private const int Worth = 50;

    /// <param name="side">On the left they hang low.</param>
    public static void Build(SceneBuilder s, SceneObject stop, int side)
    {
        var isLow = side < 0;
        var color = isLow ? Palette.Yellow : Palette.Cyan;
        var seen = NightThings.PutHoop(s, stop, Radius, color);
        var turn = seen.Add<RotateConstant>();
        (turn.axis1, turn.angleSpeed) = (Vector3.UnitZ, 1.5f);
        var pass = AirThrow.Put(s, stop, new Vector3(2 * Radius, 2 * Radius, 2));
        (pass.lift, pass.push, pass.rim) = (isLow ? 9 : 2, isLow ? 0.16f : 0.09f, seen);
        pass.AddRush(s, color, Radius);
        pass.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
    }
}
