/*
 * Turns waypoints into a spline and puts vehicles on it; each TrafficVehicle then advances itself
 * in its physics step. CreateTraffic does the full build: the spline first, then new copies of the
 * templates. At the first frame nothing is built, and existing vehicles are at most scattered
 * anew. Vehicles keep the spline they were given, so after a change to the waypoints both
 * CreateSpline and ShuffleCars have to run.
 */
namespace Game;

/// <summary>Vehicles that drive along one route in an endless loop.</summary>
public sealed class Traffic : Component
{
    private const float SplinePrecision = 1000;
    private const int MaxTries = 100;
    private const float MinGap = 3.5f;
    private const float AboveRoad = 0.1f;

    public List<SceneObject> carTemplates = [];
    public List<TrafficVehicle> vehicles = [];
    public int maxVehicles = 5;
    public Transform? wayPointsParent;
    public List<Transform> wayPoints = [];
    public HermitSpline spline = new();

    /// <summary>Distance that a vehicle covers per physics step.</summary>
    public float speedMultiplier = 0.5f;

    /// <summary>Places the vehicles at random at the start.</summary>
    public bool repositioningOnStart;

    /// <summary>Keeps the vehicles level on slopes.</summary>
    public bool forceVectorUp;

    protected override void OnFirstFrame()
    {
        if (repositioningOnStart)
            Repositioning();
    }

    /// <summary>Spreads the vehicles over the route at random, without overlaps where possible.</summary>
    public void Repositioning()
    {
        for (var i = 0; i < maxVehicles && i < vehicles.Count; i++)
        {
            var vehicle = vehicles[i];
            vehicle.Transform.SetParent(Transform);
            var progress = 0f;
            // If all 100 tries fail, the last random progress is used, so a crowded route can
            // still give overlaps.
            for (var tries = 0; tries < MaxTries; tries++)
            {
                progress = Chance.Value;
                if (IsFree(spline.GetPoint(progress), vehicle))
                    break;
            }
            vehicle.Initialize(this, spline, speedMultiplier, progress, forceVectorUp);
        }
    }

    private bool IsFree(Vector3 place, TrafficVehicle vehicle)
    {
        // Compares with the whole list, so vehicles that have not been moved yet, or are beyond
        // maxVehicles, block the places where they stand now.
        foreach (var other in vehicles)
            if (other != vehicle && Vector3.Distance(place, other.Transform.Position) < (vehicle.MaxSize + other.MaxSize) / 2 + MinGap)
                return false;
        return true;
    }

    public void CreateTraffic()
    {
        CreateSpline();
        ShuffleCars();
    }

    public void CreateSpline()
    {
        // Without a parent, the list already in wayPoints is used.
        if (wayPointsParent != null)
            wayPoints = Waypoints.Below(wayPointsParent);
        foreach (var point in wayPoints)
            point.Position = Roads.Drop(point.Position, lift: AboveRoad);
        spline = new HermitSpline(wayPoints.ConvertAll(static point => point.Position), SplinePrecision);
    }

    public void ShuffleCars()
    {
        RemoveCars();
        for (var i = 0; i < maxVehicles && carTemplates.Count > 0; i++)
        {
            var made = Copy(carTemplates[Chance.Range(0, carTemplates.Count)], Transform);
            var vehicle = made.Get<TrafficVehicle>() ?? made.Add<TrafficVehicle>();
            // Spaces the vehicles evenly: with maxVehicles at 5, progress is 0, 0.2, 0.4, 0.6 and
            // 0.8. The cast avoids integer division, which would give 0 for all of them.
            vehicle.Initialize(this, spline, speedMultiplier, (float)i / maxVehicles, forceVectorUp);
            vehicles.Add(vehicle);
        }
        if (repositioningOnStart)
            Repositioning();
    }

    public void Reverse()
    {
        if (wayPointsParent != null)
            Waypoints.Reverse(wayPointsParent);
    }

    public void ClampWaypoints()
    {
        if (wayPointsParent == null)
            return;
        // Points whose ray hits nothing keep their position. The spline is not rebuilt here.
        foreach (var point in Waypoints.Below(wayPointsParent))
            if (PathPoint.GetRay(point.Position, out var hit, "Road", "Default"))
                point.Position = hit.Point;
    }

    public void RemoveCars()
    {
        foreach (var vehicle in vehicles)
            if (vehicle != null)
                Destroy(vehicle.Object);
        // Empties the list so that later placement doesn't meet destroyed vehicles.
        vehicles.Clear();
    }
}
