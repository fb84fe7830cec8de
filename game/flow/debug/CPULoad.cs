using System.Globalization;

namespace Game;

/// <summary>Uses up time in every frame, to test how the game behaves on slow devices.</summary>
public sealed class CPULoad : Component
{
    public int loopCount = 3000000;
    public int randomizeInPercent;

    // A separate random source, so that a load test doesn't change the random events of the run.
    private readonly ChanceSource _chance = new(1);

    protected override void FrameStep()
    {
        var count = loopCount;
        if (randomizeInPercent > 0)
        {
            var spread = randomizeInPercent / 100f;
            count = (int)Math.Round(loopCount * (double)_chance.Range(1 - spread, 1 + spread));
            EngineLog.Error(string.Create(CultureInfo.InvariantCulture, $"currentLoopCount = {count}"));
        }
        for (var i = 0; i < count; i++)
            _chance.Range(float.MinValue, float.MaxValue);
    }
}
