namespace GameContent;

/// <summary>Keeps a camera that follows a thrown person above the ground. The camera rises softly over steps.</summary>
internal sealed class CameraFloor
{
    /// <summary>Smallest height of the camera above the ground, in metres.</summary>
    private const float Clearance = 0.9f;

    /// <summary>Smoothing rate with which the camera follows the height of the ground, per second.</summary>
    private const float RiseRate = 7;

    /// <summary>The search for the ground starts this far above the camera, in metres.</summary>
    private const float SearchHeight = 5;

    /// <summary>Up to this z, the camera stays above the platform from which the person was thrown.</summary>
    public float platformEnd = float.NegativeInfinity;
    public float platformHeight;

    private readonly Surroundings _around = new();
    private bool _follows;

    /// <summary>Smallest allowed height of the camera, in world coordinates.</summary>
    public float Height { get; private set; }

    /// <summary>The point at which the camera aims: the given middle of a person, or a little above it if he is on the ground.</summary>
    public Vector3 Middle(Vector3 at) => at with { Y = at.Y + PairShot.Over(at.Y - Ground(at + Vector3.UnitY)) };

    /// <summary>Call once per frame, with the camera's position.</summary>
    public void Follow(Vector3 camera)
    {
        var height = camera.Z < platformEnd ? platformHeight : Ground(camera + SearchHeight * Vector3.UnitY) + Clearance;
        Height = _follows ? Maths.Lerp(Height, height, Maths.Clamp01(RiseRate * Time.Delta)) : height;
        _follows = true;
    }

    private float Ground(Vector3 place) => Math.Max(_around.GroundBelow(place), 0);
}
