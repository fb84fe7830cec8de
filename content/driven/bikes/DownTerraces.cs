namespace GameContent;

/// <summary>On the way down the rider is seen from near and a little from the side, with the target before him on the right.</summary>
internal sealed class DownTerraces : OwnView
{
    // Where the way is level, and where it falls most.
    private static readonly Shot Level = new(new(1.1f, 1.6f, -3.6f), new(-0.24f, 0.4f, 4), 66);
    private static readonly Shot Steep = new(new(1.1f, 3.1f, -3.3f), new(-0.2f, -0.3f, 3.4f), 66);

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
