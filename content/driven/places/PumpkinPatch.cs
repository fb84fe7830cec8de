namespace GameContent;

/// <summary>
/// Rows of three giant pumpkins along the whole course. Vehicles bounce from pumpkin to pumpkin. Fast vehicles bounce higher and farther.
/// Pumpkins without a face make vehicles slower, and vehicles that are too slow to bounce crash into the pumpkins.
/// </summary>
internal sealed class PumpkinPatch : Component
{
    /// <summary>Distance from the end of the ramp to the first row, in metres.</summary>
    private const float FirstRow = 50;

    /// <summary>Distance between two rows, in metres. The gaps are shorter than a bus, so that no bus falls between two rows.</summary>
    private const float RowSpacing = 14;

    /// <summary>Distance between two pumpkins in a row, in metres.</summary>
    private const float ColumnSpacing = 10;

    /// <summary>The pumpkins with a face are on one side of the course for this many rows, and then on the other side.</summary>
    private const int RowsOnOneSide = 4;

    /// <summary>Upward speed after a bounce, as a fraction of the forward speed.</summary>
    private const float Bounce = 0.2f;

    /// <summary>Fraction of its forward speed that a vehicle loses on a pumpkin without a face.</summary>
    private const float Loss = 0.2f;

    /// <summary>
    /// Height from which vehicles can't crash, in metres. The roof of a bouncing bus is always higher. The roof of a bus that lies on the
    /// pumpkins is lower.
    /// </summary>
    private const float SafeFrom = 6;

    private const float SafeTo = 46;

    private readonly List<Pumpkin> _pumpkins = [];
    private TrampolineTrigger _trampoline = null!;
    private int _bounces;
    private int _faces;

    /// <summary>
    /// The advice after a lost run. `Done` is the number of bounces off pumpkins with a face, `Wanted` the number of all bounces. Null if
    /// the vehicle only bounced off pumpkins with a face.
    /// </summary>
    public (string Key, int Done, int Wanted)? Missing => _faces < _bounces ? ("land_on_faces", _faces, _bounces) : null;

    /// <param name="parent">The parent, whose origin is below the ramp's end.</param>
    /// <param name="end">Distance from the end of the ramp to the end of the patch, in metres.</param>
    public static void Build(SceneBuilder s, SceneObject parent, float end)
    {
        AddZone("Safe", SafeFrom, SafeTo).Add<UndestroyTrigger>();
        var top = AddZone("Top", Pumpkin.CoreHeight, Pumpkin.Height);
        // Add the patch before the trampoline, because both react to the vehicle in this order. The patch sets how the trampoline throws.
        var patch = top.Add<PumpkinPatch>();
        patch._trampoline = top.Add<TrampolineTrigger>();
        patch._trampoline.trampolinePower = 0;
        patch._trampoline.clipsOnTrigger = [ClipType.bounceCartoon];
        var side = Chance.Range(0, 2) * 2 - 1;
        for (var row = 0; FirstRow + row * RowSpacing < end; row++)
        {
            if (row % RowsOnOneSide == 0)
                side = -side;
            for (var column = -1; column <= 1; column++)
                patch._pumpkins.Add(
                    Pumpkin.Put(s, parent, new Vector3(column * ColumnSpacing, 0, FirstRow + row * RowSpacing), hasFace: column == side)
                );
        }

        SceneObject AddZone(string name, float from, float to)
        {
            var start = FirstRow - Pumpkin.Width / 2;
            var zone = s.Object(name, parent, new Vector3(0, (from + to) / 2, (start + end) / 2));
            zone.AddZone(new Vector3(2 * ColumnSpacing + Pumpkin.Width, to - from, end - start));
            return zone;
        }
    }

    protected override void TriggerBegan(Collider other)
    {
        if (other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        var at = vehicle.Rigid.Position;
        var speed = vehicle.Rigid.Velocity.Z;
        var pumpkin = _pumpkins.MinBy(one => Vector3.DistanceSquared(one.Transform.Position, at))!;
        _trampoline.constantVelocityToAdd = Bounce * speed;
        _trampoline.trampolineForwardFactor = pumpkin.hasFace ? 0 : -Loss * speed;
        if (vehicle.braking)
            return;
        _bounces++;
        pumpkin.Squash();
        if (pumpkin.hasFace)
        {
            _faces++;
            PipeFire.Feed(vehicle);
            Search.First<FaceScore>()?.Show(_faces);
        }
        else
        {
            Search.First<SpeedGain>()?.Show(-Loss * speed);
        }
    }
}
