namespace Stage;

/// <summary>Fades an element and its descendants, and can make them ignore the pointer.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha = 1;

    /// <summary>If false, presses on anything below have no effect, even if this becomes true before the release.</summary>
    public bool Interactable = true;

    /// <summary>If false, the pointer goes through to whatever lies behind.</summary>
    public bool BlocksPointer = true;

    public bool IgnoreParentGroups;

    /// <summary>Whether no group above blocks the element.</summary>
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
