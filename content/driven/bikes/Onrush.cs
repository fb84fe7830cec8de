namespace GameContent;

/// <summary>Right before the target the eye comes close to the rider, and sees it whole beside him through a wide lens.</summary>
internal static class Onrush
{
    /// <summary>A rider, and the target beside him.</summary>
    public static readonly Shot Beside = new(new(1.5f, 0.1f, -2.9f), new(0.55f, -0.7f, 0), 96, 5);

    // Metres before the target.
    private const float From = 50;
    private const float To = 16;

    /// <param name="below">From there.</param>
    public static Shot Of(Shot usual, Shot below, Transform? rider) =>
        SceneTarget.Ins.OrNone() is { } target && rider != null ? usual.Toward(below, Maths.InverseLerp(From, To, target.EndPos.Z - rider.Position.Z)) : usual;
}
