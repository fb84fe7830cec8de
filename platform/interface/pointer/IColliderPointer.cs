namespace Stage;

/// <summary>A component that hears presses on the colliders of its object, also while it is switched off or behind an element.</summary>
public interface IColliderPointer
{
    void OnColliderDown();

    /// <summary>Released anywhere.</summary>
    void OnColliderUp();

    /// <summary>After the release, when it was over the same collider.</summary>
    void OnColliderClick();
}
