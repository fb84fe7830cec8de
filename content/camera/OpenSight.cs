namespace GameContent;

/// <summary>
/// Hides what stands between the eye and the vehicle, or flies past the lens, as long as it does. Loose things and targets
/// see to that themselves, by a <see cref="ClearView"/>.
/// </summary>
internal sealed class OpenSight
{
    /// <summary>Metres before the vehicle in which things may cover it: that is what it has hit.</summary>
    private const float Touch = 2.4f;

    /// <summary>What is nearer to the eye than so many times its size would fill the picture: a wheel that has come off.</summary>
    private const float Large = 4;

    /// <summary>The same for all that can be thrown into the air: a sheep.</summary>
    private const float Close = 2.2f;

    /// <summary>Metres. What is wider is the ground, or a part of it.</summary>
    private const float Wide = 40;

    /// <summary>Metres. What lies that flat, as foam on the sea does, covers nothing.</summary>
    private const float Flat = 0.1f;

    // Metres around the vehicle in which things are watched, and frames after which that is looked up again.
    private const float Near = 16;
    private const int Pause = 8;

    /// <summary>Seconds: what turns or passes does not flicker.</summary>
    private const double Least = 0.3;

    /// <summary>From one end of the vehicle to the other, its wheels and its lamps.</summary>
    private static readonly Vector3[] Looks =
    [
        new(0, 0.8f, 0),
        new(0, 0.8f, 1.6f),
        new(0, 0.8f, -1.6f),
        new(0, 0.3f, 0),
        new(-0.8f, 0.7f, 2.1f),
        new(0.8f, 0.7f, 2.1f),
    ];

    /// <summary>Metres below a seat.</summary>
    private const float Carried = 0.5f;

    /// <summary>Of who is looked at, if he sits: what carries him is never hidden.</summary>
    public Vector3? seat;

    private readonly List<MeshKind> _all = [];
    private readonly List<MeshKind> _near = [];
    private readonly List<(MeshKind Thing, double Until)> _hidden = [];
    private int _frame;

    /// <summary>Takes a moment, in which nothing else should happen.</summary>
    public void Begin()
    {
        if (_all.Count > 0)
            return;
        Search.All(_all, inactive: true);
        _all.RemoveAll(static thing => !IsScenery(thing));
    }

    /// <summary>
    /// What somebody rides on or wears belongs to him, and so do the roofs that he leaps off and the giant whom he has beaten.
    /// </summary>
    private static bool IsScenery(MeshKind thing) =>
        thing.Above<ClearView>() is null
        && thing.Above<GroundFollower>() is null
        && thing.Above<RoofTrain>() is null
        && thing.Above<FlyingFigure>() is null
        && thing.Above<BeatenGiant>() is null
        && thing.Get<FollowsLimb>() is null
        && thing.Bounds.Size is { X: < Wide, Y: > Flat, Z: < Wide };

    public void Clear(Vector3 eye, Transform vehicle)
    {
        Begin();
        if (_frame++ % Pause == 0)
            LookAround(vehicle);
        Show(eye, vehicle);
        foreach (var thing in _near)
            if (thing != null && thing.Running && Covers(thing, eye, vehicle))
            {
                thing.Enabled = false;
                _hidden.Add((thing, Time.RealNow + Least));
            }
    }

    /// <summary>All is seen again.</summary>
    public void End()
    {
        foreach (var (thing, _) in _hidden)
            thing.OrNone()?.Enabled = true;
        _hidden.Clear();
    }

    private void Show(Vector3 eye, Transform vehicle)
    {
        for (var i = _hidden.Count - 1; i >= 0; i--)
        {
            var (thing, until) = _hidden[i];
            if (thing != null && Covers(thing, eye, vehicle))
                _hidden[i] = (thing, Time.RealNow + Least);
            else if (thing == null || Time.RealNow > until)
            {
                thing.OrNone()?.Enabled = true;
                _hidden.RemoveAt(i);
            }
        }
    }

    private void LookAround(Transform vehicle)
    {
        var place = vehicle.Position;
        _near.Clear();
        foreach (var thing in _all)
            // Whoever sits in the vehicle does not stand before it, and who flies without one is what is looked at.
            if (
                thing != null
                && Vector3.Distance(thing.Bounds.Nearest(place), place) < Near
                && !thing.Transform.IsBelow(vehicle)
                && !WholeWinner.IsOn(thing.Transform)
                && !IsRider(thing)
                && thing.Above<WinnersDouble>() is null
                && thing.Above<Greeting>() is null
                && !Carries(thing)
            )
                _near.Add(thing);
    }

    /// <summary>His loose body has left him.</summary>
    private static bool IsRider(MeshKind thing) =>
        thing.Above<RagdollController>() is not null
        || thing.Above<RagdollSimpleController>() is not null
        || RagdollController.Ins?.ragdollObject.OrNone() is { } loose && thing.Transform.IsBelow(loose.Transform);

    private bool Carries(MeshKind thing) =>
        seat is { } place && Sightline.Meets(thing, place + Vector3.UnitY, -(1 + Carried) * Vector3.UnitY);

    private static bool Covers(MeshKind thing, Vector3 eye, Transform vehicle)
    {
        var bounds = thing.Bounds;
        if (thing.Object.Layer != RearWheelDrive.DefaultLayerValue)
            return Vector3.Distance(bounds.Center, eye) < bounds.Size.Length() * Large && !WholeWinner.IsOn(thing.Transform);
        if (Vector3.Distance(bounds.Center, eye) < bounds.Size.Length() * Close && thing.Above<Body>() is not null)
            return true;
        foreach (var look in Looks)
        {
            var way = vehicle.ToWorld(look) - eye;
            if (Sightline.Meets(thing, eye, way * Math.Max(1 - Touch / way.Length(), 0)))
                return true;
        }
        return false;
    }
}
