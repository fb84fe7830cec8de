namespace Game;

/// <summary>
/// An endless storm: lightning at random, each with a flickering light and thunder. The sooner the thunder follows, the louder it is.
/// </summary>
public sealed class Lightning : Component
{
    private const double Flash = 0.3;
    private const double Dark = 0.7;

    // Minimum and maximum pause between two lightning strikes, and minimum and maximum duration of a strike, in seconds.
    public float offMin = 10;
    public float offMax = 60;
    public float onMin = 0.25f;
    public float onMax = 2;
    public SceneObject LightningBolt = null!;
    public Light light = null!;
    public float maxBrightness;
    public AudioSource ThunderAudioA = null!;
    public AudioSource ThunderAudioB = null!;
    public AudioSource ThunderAudioC = null!;
    public AudioSource ThunderAudioD = null!;

    private float defaultBrightness;

    protected override IEnumerator FirstFrameRoutine()
    {
        defaultBrightness = light.Intensity;
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(offMin, offMax));
            LightningBolt.SetActive(true);
            StartRoutine(Thunder());
            StartRoutine(Flicker());
            yield return Wait.Seconds(Chance.Range(onMin, onMax));
            LightningBolt.SetActive(false);
        }
    }

    private IEnumerator Flicker()
    {
        while (LightningBolt.ActiveSelf)
        {
            light.Intensity = maxBrightness;
            yield return Wait.Seconds(Flash);
            light.Intensity = defaultBrightness;
            yield return Wait.Seconds(Dark);
        }
    }

    private IEnumerator Thunder()
    {
        var source = Chance.Range(1, 5) switch
        {
            1 => ThunderAudioA,
            2 => ThunderAudioB,
            3 => ThunderAudioC,
            _ => ThunderAudioD,
        };
        var volume = Chance.Range(0.2f, 1f);
        yield return Wait.Seconds(7 - 9 * volume);
        if (!SfxManager.AudioEnabled)
            yield break;
        source.Volume = volume;
        source.Play();
    }
}
