using System.Globalization;

namespace Game;

/// <summary>An object in the scene that grows as cargo is delivered.</summary>
public sealed class CompletedIndicator : Component
{
    public Transform? transToScale;

    /// <summary>Size of the object when no cargo has been delivered.</summary>
    public Vector3 v0;

    /// <summary>Size of the object when all cargo has been delivered.</summary>
    public Vector3 v1 = Vector3.One;

    public TextMesh? label;

    public void SetValues(int delivered, int capacity)
    {
        label.OrNone()?.Text = string.Create(CultureInfo.InvariantCulture, $"{delivered} / {capacity}");
        SetFactor(ShareOf(delivered, capacity));
        TrainLevelManager.Instance?.UpdateCargoPreview();
    }

    /// <summary>Returns the delivered fraction of the cargo, 0 to 1. A station that needs nothing counts as complete.</summary>
    internal static float ShareOf(int delivered, int capacity) => capacity > 0 ? (float)delivered / capacity : 1;

    public void SetFactor(float f)
    {
        transToScale.OrNone()?.LocalScale = Maths.Lerp(v0, v1, f);
    }
}
