using System.Globalization;

namespace Game;

/// <summary>
/// Praises the player for a perfectly timed switch of vehicles, never twice in a row with the same words, and counts such switches.
/// </summary>
public sealed class PerfectLabel : Component
{
    private static int lastTypeIndex = -1;

    public AnimatedObject[] anims = [];
    public SceneObject[] labelTypes = [];
    public UiText[] indicatorValues = [];

    /// <summary>Colours of the displayed count of perfectly timed switches of vehicles. The count is the index of its colour.</summary>
    public Color[] indicatorValueColors = [];

    public SceneObject[] indicatorObjects = [];

    private AnimatedObject?[] indicatorValuesAnims = [];

    protected override void OnFirstFrame()
    {
        labelTypes.SetActive(false);
        indicatorValuesAnims = Array.ConvertAll(indicatorValues, static text => text.Get<AnimatedObject>());
        SetPerfectValue(0);
        CarTypeController.CarTypeChangedEvent += CarTypeChanged;
    }

    protected override void OnDestroyed() => CarTypeController.CarTypeChangedEvent -= CarTypeChanged;

    public void SetPerfectValue(int value)
    {
        var written = value > 1 ? string.Create(CultureInfo.InvariantCulture, $"X{value}") : "";
        for (var i = 0; i < indicatorValues.Length; i++)
        {
            indicatorValuesAnims[i].OrNone()?.Enable();
            indicatorValues[i].Text = written;
            if (value < indicatorValueColors.Length)
                indicatorValues[i].Color = indicatorValueColors[value];
        }
        for (var i = 0; i < indicatorObjects.Length; i++)
            indicatorObjects[i].SetActive(value >= i);
    }

    private void CarTypeChanged(CarType car, bool itsPerfect, int perfectCount)
    {
        SetPerfectValue(perfectCount);
        if (!itsPerfect || labelTypes.Length == 0)
            return;
        // Selects any praise except the last one shown.
        lastTypeIndex = lastTypeIndex < 0 || labelTypes.Length < 2
            ? Chance.Range(0, labelTypes.Length)
            : (lastTypeIndex + Chance.Range(1, labelTypes.Length)) % labelTypes.Length;
        for (var i = 0; i < labelTypes.Length; i++)
            labelTypes[i].SetActive(i == lastTypeIndex);
        foreach (var anim in anims)
        {
            anim.Enable();
            anim.Object.SetActive(true);
        }
    }
}
