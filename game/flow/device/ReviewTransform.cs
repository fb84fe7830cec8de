namespace Game;

/// <summary>An object that has another size while the app store reviews the game.</summary>
public sealed class ReviewTransform
{
    public Transform? trans;
    public Vector3 inReviewScale = Vector3.One;

    [RunState] public Vector3 defaultScale = Vector3.One;
}
