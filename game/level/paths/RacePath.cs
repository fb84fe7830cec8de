using System.Globalization;

namespace Game;

/// <summary>The course of the road through the level, and its lanes.</summary>
public sealed class RacePath : Component
{
    private const float SplinePrecision = 1000;
    private const float StartDistance = 15;
    private const float ClosestPrecision = 3;
    private const float SameDistanceSquared = 1e-10f;

    private static RacePath? _last;

    /// <summary>Points on the road through which the path leads.</summary>
    public List<Vector3> wayPoints = [];

    public Transform? wayPointsParent;
    public Vector3 startPosition;
    public Vector3 startPositionOffset;

    /// <summary>Where on the road the vehicle starts, from 0 to 1.</summary>
    public float startProgress;

    /// <summary>Width of a lane, in metres.</summary>
    public float laneWidth = 5;
    public int lanes = 2;
    public HermitSpline spline = new();

    /// <summary>The path of the current level.</summary>
    public static RacePath? Ins => _last.OrNone();

    public float halfRoadWidth { get; private set; }

    protected override void OnCreated()
    {
        _last = this;
        halfRoadWidth = laneWidth * lanes * 0.5f;
    }

    /// <summary>Offset from the middle of the road to the middle of a lane.</summary>
    public Vector3 GetOffset(int lane, float progress) => spline.GetRight(progress) * (laneWidth * LaneFactor(lane));

    private float LaneFactor(int lane) => (lanes, lane) switch
    {
        (2, 0) => -0.5f,
        (2, _) => 0.5f,
        (3, 0) => -1,
        (3, 1) => 0,
        (3, _) => 1,
        (4, >= 0 and <= 3) => lane - 1.5f,
        _ => 0,
    };

    /// <summary>Builds the curve through the waypoints and finds the start position on it.</summary>
    public void CreateSpline()
    {
        GetWaypoints();
        spline = new HermitSpline(wayPointsParent == null ? [] : wayPoints, SplinePrecision);
        startProgress = spline.delta * StartDistance;
        startPosition = spline.GetPoint(startProgress) + Vector3.UnitY * 0.5f + startPositionOffset;
    }

    public void GetWaypoints()
    {
        if (wayPointsParent != null)
            wayPoints = Waypoints.Below(wayPointsParent).ConvertAll(static point => point.Get<PathPoint>()?.GetPoint() ?? GetPoint(point));
    }

    public static Vector3 GetPoint(Transform at) => Roads.Drop(at.Position);

    /// <summary>Finds the nearest point on any path. This is slow, because it calculates all paths again.</summary>
    public static RacePoint? FindClosestPath(Vector3 position)
    {
        RacePoint? result = null;
        var best = float.PositiveInfinity;
        foreach (var path in Search.All<RacePath>())
        {
            path.CreateSpline();
            var closest = path.spline.FindClosest(position, ClosestPrecision);
            var distance = Vector3.Distance(closest.point, position);
            if (distance >= best)
                continue;
            best = distance;
            var rotation = Maths.LookRotation(path.spline.GetForward(closest.progress));
            result = new RacePoint(path, closest.point, rotation, closest.progress, path.spline);
        }
        return result;
    }

    /// <summary>Names the waypoints after their positions in the list.</summary>
    public void Rename()
    {
        if (wayPointsParent == null)
            return;
        var points = Waypoints.Below(wayPointsParent);
        for (var i = 0; i < points.Count; i++)
            points[i].Object.Name = i.ToString(CultureInfo.InvariantCulture);
    }

    public void Reverse()
    {
        if (wayPointsParent == null)
            return;
        Waypoints.Reverse(wayPointsParent);
        Rename();
    }

    /// <summary>Moves the waypoints to a position slightly above the road.</summary>
    public void ClampWaypoints()
    {
        if (wayPointsParent == null)
            return;
        foreach (var point in wayPointsParent.AllBelow<PathPoint>(inactive: true))
        {
            var onRoad = point.GetPoint();
            if (Vector3.DistanceSquared(onRoad, point.Transform.Position) >= SameDistanceSquared)
                point.Transform.Position = onRoad + Vector3.UnitY * 0.2f;
        }
    }
}
