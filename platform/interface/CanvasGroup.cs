namespace Stage;

/// <summary>Fades an element and all below it, and takes them out of the pointer's reach.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha = 1;

    /// <summary>Off: controls below do not act, but still swallow the press.</summary>
    public bool Interactable = true;

    /// <summary>Off: the pointer goes through to what lies behind.</summary>
    public bool BlocksPointer = true;

    public bool IgnoreParentGroups;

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
