namespace Stage;

/// <summary>A component that is notified of presses on its object's colliders, even if it is disabled or behind an element.</summary>
public interface IColliderPointer
{
    void OnColliderDown();

    /// <summary>Called when the press ends anywhere.</summary>
    void OnColliderUp();

    /// <summary>Called after the release, if it was over the same collider.</summary>
    void OnColliderClick();
}
