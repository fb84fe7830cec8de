namespace Game;

/// <summary>The ball that is kicked.</summary>
public class BallController : Component
{
    /// <summary>Of the camera behind it.</summary>
    public float cameraDistanceFactor = 1;
}
