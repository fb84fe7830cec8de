/*
 * Feeds one second of stereo sound at 48000 frames a second through a limiter and compares the
 * result with the known input. Both channels carry the same sum of two sines, so any heard sample
 * can be calculated again from its frame, less the limiter's delay.
 */
namespace Platform.Tests.Sounds;

public sealed class LimiterTests
{
    private const int Delay = 144;

    private static float[] Play(float loud)
    {
        var limiter = new Limiter();
        var heard = new float[48000 * 2];
        for (var i = 0; i < heard.Length; i++)
            heard[i] = Played(i / 2, loud);
        for (var at = 0; at < heard.Length; at += 1600)
            limiter.Process(heard.AsSpan(at, 1600));
        return heard;
    }

    private static float Played(int frame, float loud) =>
        loud * (MathF.Sin(MathF.Tau * 63 * frame / 48000) + 0.3f * MathF.Sin(MathF.Tau * 2900 * frame / 48000));

    [Fact]
    public void Quiet_sound_passes_unchanged()
    {
        var heard = Play(0.7f);
        for (var i = Delay * 2; i < heard.Length; i++)
            Assert.Equal(Played(i / 2 - Delay, 0.7f), heard[i], 5);
    }

    [Fact]
    public void Loud_sound_is_turned_down_without_distortion()
    {
        var heard = Play(2.5f);
        Assert.InRange(heard.Max(Math.Abs), 0.85f, 0.951f);
        var both = 0.0;
        var own = 0.0;
        // The first quarter second is skipped, so that the gain can settle. both / own is then the
        // constant gain that fits best, and whatever it leaves over counts as distortion: -30 dB
        // is a thousandth of the energy.
        for (var i = 24000; i < heard.Length; i++)
        {
            both += heard[i] * Played(i / 2 - Delay, 1);
            own += Math.Pow(Played(i / 2 - Delay, 1), 2);
        }
        var rest = 0.0;
        var all = 0.0;
        for (var i = 24000; i < heard.Length; i++)
        {
            rest += Math.Pow(heard[i] - both / own * Played(i / 2 - Delay, 1), 2);
            all += heard[i] * heard[i];
        }
        Assert.True(10 * Math.Log10(rest / all) < -30, $"{10 * Math.Log10(rest / all)} dB");
    }
}
