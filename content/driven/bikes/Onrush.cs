namespace GameContent;

/// <summary>Right before the target the eye comes down behind the rider, and sees it whole above him through a wide lens.</summary>
internal static class Onrush
{
    private static readonly Shot Below = new(new(1.5f, 0.1f, -2.9f), new(0.55f, -0.7f, 0), 96, 5);

    // Metres before the target.
    private const float From = 50;
    private const float To = 16;

    public static Shot Of(Shot usual, Transform? rider) =>
        SceneTarget.Ins.OrNone() is { } target && rider != null ? usual.Toward(Below, Maths.InverseLerp(From, To, target.EndPos.Z - rider.Position.Z)) : usual;
}
