namespace GameContent;

/// <summary>On the way down the rider is seen from near and a little from the side, large before the land, with the target on the right.</summary>
internal sealed class DownSlope : OwnView
{
    // Where the way falls most, where it is level, and where it rises to the leap.
    private static readonly Shot Steep = new(new(0.95f, 2.02f, -2.7f), new(-0.32f, -0.14f, 3.84f), 84);
    private static readonly Shot Level = new(new(1.05f, 0.8f, -3.3f), new(-0.28f, 1.17f, 3.56f), 84);
    private static readonly Shot Rising = new(new(1.05f, 1.8f, -3.4f), new(-0.26f, 0.58f, 3.39f), 84);

    /// <summary>Of the bike's way, up or down, where it is steep.</summary>
    private const float Most = 0.42f;

    /// <summary>How soon the eye feels that the way bends, in shares a second.</summary>
    private const float Rate = 4;

    private float _fall;

    protected override Shot Seen => Level.Toward(_fall > 0 ? Steep : Rising, Math.Abs(_fall));

    protected override bool IsNow => GameManager.inGameplay && NewCarCounterManager.Instance?.CarScript is { afterJump: false };

    protected override void LateStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is { } bike)
            _fall = Maths.Lerp(_fall, Maths.Clamp(-bike.Transform.Forward.Y / Most, -1, 1), Rate * Time.Delta);
        base.LateStep();
    }
}
