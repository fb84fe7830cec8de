namespace Game;

/// <summary>A field of the multiplier gauge. The field's marker grows while the gauge's needle is on the field.</summary>
public sealed class UIRadarTarget : Component
{
    private const float ShrinkSpeed = 4;

    public Image? icon;
    public UiText? text;

    /// <summary>Size of this field's marker while the gauge's needle is on the field.</summary>
    public Vector3 scaleUp = new(1.2f);

    /// <summary>Updates the marker. Must be called in every frame.</summary>
    public void State(bool activity)
    {
        if (icon == null)
            return;
        icon.Object.SetActive(activity);
        var mark = icon.Transform;
        mark.LocalScale = activity ? scaleUp : Maths.MoveTowards(mark.LocalScale, Vector3.Zero, ShrinkSpeed * Time.Delta);
    }
}
