namespace Stage;

/// <summary>Fades an element and its descendants, and can make them ignore the pointer.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha = 1;

    /// <summary>If false, the element and its descendants do not react to presses.</summary>
    public bool Interactable = true;

    /// <summary>If false, presses go through the element and its descendants to what lies behind them.</summary>
    public bool BlocksPointer = true;

    public bool IgnoreParentGroups;

    /// <summary>Whether the element can react to presses. It can't if it belongs to a group that is not interactable.</summary>
    internal static bool LetsAct(Transform element)
    {
        for (var at = element; at is not null; at = at.ParentRef)
        {
            if (at is not RectTransform { CanvasGroup: { Enabled: true } group })
                continue;
            if (!group.Interactable)
                return false;
            if (group.IgnoreParentGroups)
                break;
        }
        return true;
    }

    internal override void Attached()
    {
        if (Transform is RectTransform rect)
            rect.CanvasGroup = this;
    }

    internal override void Removed()
    {
        if (Transform is RectTransform rect && ReferenceEquals(rect.CanvasGroup, this))
            rect.CanvasGroup = null;
    }
}
