using System.Globalization;
using Palvane.Localization;

namespace GameContent;

/// <summary>What the buttons and other controls in the widgets scene do.</summary>
internal sealed class WidgetsBoard : Component
{
    public Label? counter;
    public Label? distance;
    public SceneObject? lines;
    public SceneObject? wrapped;

    private int _count = 12480;
    private AudioSource? _source;

    protected override void OnCreated()
    {
        EventSystem.Ensure();
        _source = Object.Add<AudioSource>();
    }

    public void Count() => Show(++_count);

    public void Reset() => Show(_count = 0);

    private void Show(int count) => counter!.SetTextDirectly(count.ToString("### ##0", CultureInfo.InvariantCulture).Trim());

    public void ShowDistance(float meters) => distance!.SetTextDirectly(meters.ToString("0", CultureInfo.InvariantCulture) + " m");

    public void ShowLines(bool shown)
    {
        lines!.SetActive(shown);
        wrapped!.SetActive(!shown);
    }

    /// <summary>Plays a sound. A looping sound continues until the next press.</summary>
    public void Play(int clip)
    {
        _source!.Clip = GameSounds.Clip((ClipType)clip);
        _source.Play();
    }
}
