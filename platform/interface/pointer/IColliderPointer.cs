namespace Stage;

/// <summary>A component that hears presses on the colliders of its object, also while it is switched off or behind an element.</summary>
public interface IColliderPointer
{
    void OnColliderDown();

    /// <summary>Called when the press ends anywhere.</summary>
    void OnColliderUp();

    /// <summary>Called after the release, if it was over the same collider.</summary>
    void OnColliderClick();
}
