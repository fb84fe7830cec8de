using System.Runtime.InteropServices;

namespace Game;

/// <summary>Draws a line along the road ahead of the vehicle.</summary>
public sealed class Trajectory : Component
{
    private const float ColorRate = 15;
    private const double BlinkDelay = 0.3;

    public LineRenderer? lineRenderer;

    /// <summary>Distance between two points of the drawn line, in metres.</summary>
    public float lineSegmentSize = 0.3f;

    /// <summary>Number of points of the line that are shown ahead of the vehicle.</summary>
    public int maxVisibleSegments = 20;

    // The point of the line nearest to the vehicle is searched for only among this many points ahead of and behind the previous result.
    public int pathCheckNodeAhead = 12;
    public int pathCheckNodeBehind = 5;

    public int angleRatingNodeBehind = 3;
    public int angleRatingNodeAhead = 13;
    public Material? usedMaterial;
    public Material? altUsedMaterial;
    public Color matNormalColor;
    public Color matOffRoadColor;

    /// <summary>While the vehicle is off the road, the line blinks: it changes colour at this interval, in seconds.</summary>
    public float matOffRoadBlinkTime;

    /// <summary>Distance from the line beyond which the vehicle counts as off the road.</summary>
    public float playerDistanceOffRoad;

    /// <summary>An additional line that draws selected sections of the road in a different style.</summary>
    public LineRenderer? altLineRenderer;

    public Color altMatNormalColor;
    public Color altMatOffRoadColor;
    public List<TrajectoryDataUnit> altSkinData = [];
    public List<TrajectoryDataUnit> skipAngleRatingData = [];
    public bool useAltSkin;
    public bool useSkipAngleRating;

    private readonly List<Vector3> _altNodes = [];
    private Vector3[] nodes = [];
    private int nearestNodeIndex;
    private Vector3 playerPos;
    private Color currentColor;
    private Color altCurrentColor;
    private bool offRoadRoutineRunning;

    /// <summary>How sharply the road turns near the vehicle, in degrees.</summary>
    public static float AngleRating { get; private set; }

    public bool playerOffRoad { get; private set; }

    protected override void OnFirstFrame()
    {
        if (RacePath.Ins is { } path)
            Initialize(path.wayPoints);
    }

    public void Initialize(List<Vector3> points)
    {
        currentColor = matNormalColor;
        altCurrentColor = altMatNormalColor;
        nodes = LineSmoother.SmoothLine([.. points.Select(static point => point + Vector3.UnitY)], lineSegmentSize);
        nearestNodeIndex = 0;
        DrawTrajectory();
    }

    protected override void FrameStep()
    {
        if (nodes.Length == 0 || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        playerPos = vehicle.Transform.Position;
        var nearest = GetNearestNodeIndex();
        if (nearest != nearestNodeIndex)
        {
            nearestNodeIndex = nearest;
            DrawTrajectory();
        }
        ColorTrajectory();
    }

    public int GetNearestNodeIndex()
    {
        var first = Math.Clamp(nearestNodeIndex - pathCheckNodeBehind, 1, nodes.Length);
        var end = Math.Clamp(nearestNodeIndex + pathCheckNodeAhead, 0, nodes.Length);
        var result = 0;
        var best = Vector3.DistanceSquared(nodes[0], playerPos);
        for (var i = first; i < end; i++)
        {
            var distance = Vector3.DistanceSquared(nodes[i], playerPos);
            if (distance >= best)
                continue;
            best = distance;
            result = i;
        }
        return result;
    }

    public void DrawTrajectory()
    {
        var count = Math.Min(nodes.Length - nearestNodeIndex, maxVisibleSegments);
        lineRenderer.OrNone()?.SetPoints(nodes.AsSpan(nearestNodeIndex, count));
        if (altLineRenderer == null)
            return;
        _altNodes.Clear();
        for (var i = nearestNodeIndex; useAltSkin && i < nearestNodeIndex + count; i++)
            foreach (var stretch in altSkinData)
                if (stretch.Contains(i))
                    _altNodes.Add(nodes[i]);
        altLineRenderer.SetPoints(CollectionsMarshal.AsSpan(_altNodes));
    }

    /// <summary>Restores the normal colours, unless the line is blinking.</summary>
    public void ColorTrajectory()
    {
        if (offRoadRoutineRunning)
            return;
        var part = Time.Delta * ColorRate;
        Paint(Color.Lerp(currentColor, matNormalColor, part), Color.Lerp(altCurrentColor, altMatNormalColor, part));
    }

    private void Paint(Color color, Color altColor)
    {
        currentColor = color;
        altCurrentColor = altColor;
        usedMaterial.OrNone()?.Color = color;
        altUsedMaterial.OrNone()?.Color = altColor;
    }

    public void RateAngle()
    {
        AngleRating = 0;
        var last = nodes.Length - 1;
        var start = Maths.Clamp(nearestNodeIndex - angleRatingNodeBehind, 0, last) + 2;
        var end = Maths.Clamp(nearestNodeIndex + angleRatingNodeAhead, 0, last);
        if (end < start)
        {
            EngineLog.Error("Can't rate angles for trajectory.");
            return;
        }
        for (var i = start; i <= end; i++)
            if (!IsSkipped(i))
                AngleRating += Maths.Angle(Level(nodes[i - 1] - nodes[i - 2]), Level(nodes[i] - nodes[i - 1]));
    }

    private bool IsSkipped(int node)
    {
        if (useSkipAngleRating)
            foreach (var stretch in skipAngleRatingData)
                if (stretch.Contains(node))
                    return true;
        return false;
    }

    private static Vector3 Level(Vector3 direction) => Maths.Normalise(direction with { Y = 0 });

    public void CheckPlayerOffRoad()
    {
        if (nodes.Length == 0)
            return;
        var offset = (playerPos - nodes[nearestNodeIndex]) with { Y = 0 };
        playerOffRoad = offset.Length() > playerDistanceOffRoad;
        if (playerOffRoad && !offRoadRoutineRunning)
            StartRoutine(Blink());
    }

    private IEnumerator Blink()
    {
        offRoadRoutineRunning = true;
        yield return Wait.Seconds(BlinkDelay);
        for (var isBlack = true; playerOffRoad; isBlack = !isBlack)
        {
            if (isBlack)
                Paint(Color.Black, Color.Clear);
            else
                Paint(matOffRoadColor, altMatOffRoadColor);
            yield return Wait.Seconds(matOffRoadBlinkTime);
        }
        StopOffRoadBlink();
    }

    public void StopOffRoadBlink()
    {
        Paint(matNormalColor, altMatNormalColor);
        offRoadRoutineRunning = false;
    }
}
