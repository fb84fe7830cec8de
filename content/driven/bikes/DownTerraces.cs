namespace GameContent;

/// <summary>On the way down the rider is in the middle of the picture, over the hand that tells how to steer, with the target before him.</summary>
internal sealed class DownTerraces : OwnView
{
    // Where the way is level, and where it falls most.
    private static readonly Shot Level = new(new(0.8f, 2, -4.3f), new(0.35f, -0.1f, 4), 66);
    private static readonly Shot Steep = new(new(0.8f, 3.5f, -3.9f), new(0.35f, -0.6f, 3.4f), 66);

    /// <summary>Of the bike's way, downward, where it is steep.</summary>
    private const float Most = 0.42f;

    /// <summary>How soon the eye feels that the way bends, in shares a second.</summary>
    private const float Rate = 4;

    private float _steep;

    protected override Shot Seen => Level.Toward(Steep, _steep);

    protected override bool IsNow => GameManager.inGameplay && NewCarCounterManager.Instance?.CarScript is { afterJump: false };

    protected override void LateStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is { } bike)
            _steep = Maths.Lerp(_steep, Maths.Clamp01(-bike.Transform.Forward.Y / Most), Rate * Time.Delta);
        base.LateStep();
    }
}
