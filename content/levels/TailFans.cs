namespace GameContent;

/// <summary>Wind machines at the ramp's end: who has lost again and again sees what throws him farther now.</summary>
internal static class TailFans
{
    /// <summary>Metres beside the ramp, whose end stays in sight between them.</summary>
    private const float Aside = 9;

    /// <summary>Degrees toward the way.</summary>
    private const float Inward = 8;

    public static void Put(SceneBuilder s, Vector3 lip, float width)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var place = lip + new Vector3(side * (width / 2 + Aside), 2, -3);
            var machine = s.Put("TailFan", GaleThings.Blower, Paints.Matte, null, place, new Vector3(0, side * Inward - 90, 0));
            var turn = s.Put("Propeller", GaleThings.Propeller, Paints.Gloss, machine).Add<RotateConstant>();
            turn.axis1 = Vector3.UnitX;
            turn.angleSpeed = 14;
        }
    }
}
