namespace Stage;

/// <summary>
/// A component that is notified when the player presses a collider of its object, even if an interface element covers it.
/// </summary>
public interface IColliderPointer
{
    void OnColliderDown();

    /// <summary>Called when the press ends, wherever the finger is at that moment.</summary>
    void OnColliderUp();

    /// <summary>Called after <see cref="OnColliderUp"/> if the finger was still over the same collider.</summary>
    void OnColliderClick();
}
