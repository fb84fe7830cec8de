namespace GameContent;

/// <summary>
/// Hides scenery that stands between the camera and the vehicle, or flies past close to the camera. Loose things and targets hide
/// themselves, with a <see cref="ClearView"/>.
/// </summary>
internal sealed class OpenSight
{
    /// <summary>Things closer to the vehicle than this, in metres, stay visible, because the vehicle has hit them.</summary>
    private const float ContactLength = 2.4f;

    /// <summary>
    /// A part that has come off a vehicle, such as a wheel, is hidden when the camera is nearer to it than this many times its size.
    /// </summary>
    private const float FillsScreen = 4;

    /// <summary>
    /// Things that can be thrown into the air, such as sheep, are hidden when the camera is nearer to them than this many times their size.
    /// </summary>
    private const float FillsScreenThrown = 2.2f;

    /// <summary>Things wider than this, in metres, count as ground and are never hidden.</summary>
    private const float MaxWidth = 40;

    /// <summary>Things flatter than this, in metres, are too flat to hide the vehicle. Foam on the sea is one of them.</summary>
    private const float MinHeight = 0.1f;

    /// <summary>Only things within this distance of the vehicle, in metres, are checked for whether they hide it.</summary>
    private const float WatchedRadius = 16;

    /// <summary>Number of frames between two searches for things near the vehicle.</summary>
    private const int SearchInterval = 8;

    /// <summary>Shortest time for which a thing stays hidden, in seconds, so that turning or passing things don't flicker.</summary>
    private const double MinHiddenTime = 0.3;

    /// <summary>Points of the vehicle that scenery must not hide: along its length, at its wheels and at its lamps.</summary>
    private static readonly Vector3[] VehiclePoints =
    [
        new(0, 0.8f, 0),
        new(0, 0.8f, 1.6f),
        new(0, 0.8f, -1.6f),
        new(0, 0.3f, 0),
        new(-0.8f, 0.7f, 2.1f),
        new(0.8f, 0.7f, 2.1f),
    ];

    /// <summary>A thing counts as carrying a seat if its top is at most this far below or above the seat, in metres.</summary>
    private const float SeatDepth = 0.5f;

    /// <summary>
    /// Points of a sitting person that scenery must not hide: to the right of his middle and above the seat, in metres. Those beside each
    /// other are so close that not even a thin post fits between them.
    /// </summary>
    private static readonly Vector2[] PersonPoints =
    [
        new(0, 0.3f),
        new(-0.34f, 0.6f),
        new(-0.17f, 0.6f),
        new(0, 0.6f),
        new(0.17f, 0.6f),
        new(0.34f, 0.6f),
        new(0, 0.9f),
    ];

    /// <summary>
    /// Position of the seat on which the followed person sits, or null if he doesn't sit. Whatever carries the seat is never hidden.
    /// </summary>
    public Vector3? seat;

    private readonly List<MeshKind> _all = [];
    private readonly List<MeshKind> _wide = [];
    private readonly List<MeshKind> _near = [];
    private readonly List<(MeshKind Thing, double Until)> _hidden = [];
    private int _frame;

    /// <summary>Collects all scenery of the level. This takes a moment, so call it while little else happens.</summary>
    public void CollectScenery()
    {
        if (_all.Count > 0)
            return;
        Search.All(_all, inactive: true);
        _wide.AddRange(_all.Where(IsWide));
        _all.RemoveAll(static thing => !IsScenery(thing));
    }

    /// <summary>
    /// Whether a thing is scenery. These are not scenery: things that people ride on or wear, roofs that people jump off, a giant whom the
    /// player has beaten, and a driver who has landed on the roof of his vehicle.
    /// </summary>
    private static bool IsScenery(MeshKind thing) =>
        thing.Above<ClearView>() is null
        && thing.Above<GroundFollower>() is null
        && thing.Above<RoofTrain>() is null
        && thing.Above<FlyingFigure>() is null
        && thing.Above<BeatenGiant>() is null
        && thing.Above<RoofLanding>() is null
        && thing.Get<FollowsLimb>() is null
        && thing.Bounds.Size is { X: < MaxWidth, Y: > MinHeight, Z: < MaxWidth };

    /// <summary>
    /// Whether a thing is too wide to be hidden and has no collider, so that the camera would not notice it. Examples are the legs of a
    /// ramp, and pipes or snowmen that are part of a piece of decorated ground.
    /// </summary>
    private static bool IsWide(MeshKind thing) =>
        thing.Object.Layer == RearWheelDrive.DefaultLayerValue
        && thing.Get<Collider>() is null
        && thing.Get<Skidmarks>() is null
        && thing.Bounds.Size is { Y: > MinHeight } size
        && Math.Max(size.X, size.Z) >= MaxWidth;

    /// <summary>Whether a thing that is too wide to be hidden covers most of the vehicle.</summary>
    public bool IsBlocked(Vector3 camera, Transform vehicle)
    {
        foreach (var thing in _wide)
            if (thing != null && thing.Running && CoversMost(thing, camera, vehicle))
                return true;
        return false;
    }

    public void Clear(Vector3 camera, Transform vehicle)
    {
        CollectScenery();
        if (_frame++ % SearchInterval == 0)
            FindNear(vehicle);
        Show(camera, vehicle);
        foreach (var thing in _near)
            if (thing != null && thing.Running && Covers(thing, camera, vehicle))
            {
                thing.Enabled = false;
                _hidden.Add((thing, Time.RealNow + MinHiddenTime));
            }
    }

    public void ShowAll()
    {
        foreach (var (thing, _) in _hidden)
            thing.OrNone()?.Enabled = true;
        _hidden.Clear();
    }

    private void Show(Vector3 camera, Transform vehicle)
    {
        for (var i = _hidden.Count - 1; i >= 0; i--)
        {
            var (thing, until) = _hidden[i];
            if (thing != null && Covers(thing, camera, vehicle))
                _hidden[i] = (thing, Time.RealNow + MinHiddenTime);
            else if (thing == null || Time.RealNow > until)
            {
                thing.OrNone()?.Enabled = true;
                _hidden.RemoveAt(i);
            }
        }
    }

    private void FindNear(Transform vehicle)
    {
        var place = vehicle.Position;
        _near.Clear();
        foreach (var thing in _all)
            // Never hides people. Those in the vehicle don't cover it, and a flying person is what the camera looks at.
            if (
                thing != null
                && Vector3.Distance(thing.Bounds.Nearest(place), place) < WatchedRadius
                && !thing.Transform.IsBelow(vehicle)
                && !IntactWinner.IsOn(thing.Transform)
                && !IsRider(thing)
                && thing.Above<WinnersDouble>() is null
                && thing.Above<Greeting>() is null
                && !Carries(thing)
            )
                _near.Add(thing);
    }

    /// <summary>
    /// Whether a thing is part of a rider, even of one who was thrown off and is no longer a child object of his vehicle.
    /// </summary>
    private static bool IsRider(MeshKind thing) =>
        thing.Above<RagdollController>() is not null
        || thing.Above<RagdollSimpleController>() is not null
        || RagdollController.Ins?.ragdollObject.OrNone() is { } loose && thing.Transform.IsBelow(loose.Transform);

    private bool Carries(MeshKind thing) =>
        seat is { } place && Sightline.Crosses(thing, place + SeatDepth * Vector3.UnitY, -2 * SeatDepth * Vector3.UnitY);

    private bool Covers(MeshKind thing, Vector3 camera, Transform vehicle)
    {
        var bounds = thing.Bounds;
        if (thing.Object.Layer != RearWheelDrive.DefaultLayerValue)
            return Vector3.Distance(bounds.Center, camera) < bounds.Size.Length() * FillsScreen && !IntactWinner.IsOn(thing.Transform);
        if (Vector3.Distance(bounds.Center, camera) < bounds.Size.Length() * FillsScreenThrown && thing.Above<Body>() is not null)
            return true;
        if (seat is { } place ? CoversPerson(thing, camera, place) : CoversVehicle(thing, camera, vehicle))
            return true;
        // Spectators disappear together with their grandstand.
        return thing.Transform.Parent?.Object.Get<MeshKind>() is { } carrier && IsScenery(carrier) && Covers(carrier, camera, vehicle);
    }

    private static bool CoversPerson(MeshKind thing, Vector3 camera, Vector3 place)
    {
        var right = Maths.Normalise(new Vector3(place.Z - camera.Z, 0, camera.X - place.X));
        foreach (var point in PersonPoints)
            if (Sightline.Crosses(thing, camera, place + point.X * right + point.Y * Vector3.UnitY - camera))
                return true;
        return false;
    }

    private static bool CoversVehicle(MeshKind thing, Vector3 camera, Transform vehicle)
    {
        foreach (var point in VehiclePoints)
            if (Covers(thing, camera, vehicle.ToWorld(point)))
                return true;
        return false;
    }

    /// <summary>Whether a thing covers at least two of the first three points: the vehicle's middle, front and rear.</summary>
    private static bool CoversMost(MeshKind thing, Vector3 camera, Transform vehicle)
    {
        var covered = 0;
        foreach (var point in VehiclePoints.AsSpan(0, 3))
            if (Covers(thing, camera, vehicle.ToWorld(point)))
                covered++;
        return covered > 1;
    }

    private static bool Covers(MeshKind thing, Vector3 camera, Vector3 point)
    {
        var toPoint = point - camera;
        return Sightline.Crosses(thing, camera, toPoint * Math.Max(1 - ContactLength / toPoint.Length(), 0));
    }
}
