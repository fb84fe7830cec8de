namespace GameContent;

/// <summary>
/// Pumpkins as large as houses, three in a row: the way leads from row to row, and who has become too slow comes down
/// before the next one. Who steers for the one with a face in enough rows is thrown into the target by the last. Each lost
/// try has given another one in the middle a face.
/// </summary>
internal sealed class PumpkinPatch : Component
{
    // Metres
    private const float First = 50;
    private const float Pitch = 55;
    private const float Aside = 10;
    private const float Top = 4.4f;
    private const float Radius = 6.2f;

    // Metres above the ground between which nobody crashes: a bus that has come down before a pumpkin is below that.
    private const float Low = 3.6f, High = 20;

    /// <summary>Metres a second squared at most, beside what everything falls by.</summary>
    private const float MostPull = 50;

    // Radians a second each second, toward standing upright.
    private const float Righting = 60;
    private const float Calm = 6;

    private const int Coins = 4;
    private const int Worth = 6;
    private const float CoinHeight = 3.4f;

    // Shares: of the rows, whose faces are wanted with nothing bought, and of a face, what each upgrade and each lost try is worth.
    private const float Wanted = 0.65f;
    private const float ByOne = 0.4f;

    // Of the last throw, as shares: for nobody's faces, and for all but one.
    private const float Least = 0.28f, Most = 0.74f;

    /// <summary>Who was thrown short does not roll on under the target: the share of his speed that he loses in a second.</summary>
    private const float Stubble = 3.2f;

    public int rows;

    /// <summary>Upgrades with which one comes here for the first time.</summary>
    public float usual;

    /// <summary>Before this run, in this level.</summary>
    public int losses;

    /// <summary>That he has come down on.</summary>
    public int faces;

    /// <summary>Metres a second ahead.</summary>
    public float most;

    /// <summary>From the ramp's end.</summary>
    public static float LastRow(int rows) => First + (rows - 1) * Pitch;

    /// <summary>The last throw was not enough.</summary>
    public bool isShort;

    /// <summary>So many faces lead into the target.</summary>
    public int Needed => Math.Max((int)MathF.Ceiling(Wanted * rows - Eased), 0);

    /// <summary>Of the last throw, as a share: 1 leads into the target.</summary>
    public float Earned => faces >= Needed ? 1 : Maths.Lerp(Least, Most, (float)faces / Needed);

    /// <summary>What was done too seldom to arrive; none: often enough.</summary>
    public (string Key, int Done, int Wanted)? Missing => faces < Needed ? ("land_on_faces", faces, Needed) : null;

    /// <summary>Faces that nobody has to hit any more.</summary>
    private float Eased => ByOne * (Math.Max((CarParameterManager.Instance?.AvgUpgradesLvl ?? 0) - usual, 0) + losses);

    /// <param name="parent">Its origin is below the ramp's end.</param>
    /// <param name="usual">Upgrades with which one comes here for the first time.</param>
    /// <param name="kept">The share of his speed that is left to whoever misses a face.</param>
    /// <param name="crosses">Faces lead from one side over the middle to the other and back; otherwise from side to side, by
    /// chance.</param>
    public static void Build(SceneBuilder s, SceneObject parent, int rows, float usual, float kept, float most, bool crosses)
    {
        var way = s.Object("Patch", parent, new Vector3(0, 0, LastRow(rows) / 2));
        way.AddZone(new Vector3(0, (Low + High) / 2, 0), new Vector3(2 * Aside + 4 * Radius, High - Low, LastRow(rows) + 2 * Radius));
        way.Add<UndestroyTrigger>();
        var patch = way.Add<PumpkinPatch>();
        var losses = GameManager.Instance?.AttemptsPerLevel ?? 0;
        patch.rows = rows;
        patch.usual = usual;
        patch.most = most;
        patch.losses = losses;
        var coins = s.Object("Coins", parent);
        coins.Add<ClearView>().near = 9;
        var lane = Chance.Range(0, 2) * 2 - 1;
        var across = -lane;
        for (var row = 0; row < rows; row++)
        {
            var abreast = new Pumpkin[3];
            for (var column = -1; column <= 1; column++)
            {
                var pumpkin = abreast[column + 1] = Pumpkin.Put(
                    s,
                    parent,
                    new Vector3(column * Aside, 0, First + row * Pitch),
                    row,
                    column == lane || column == 0 && row < losses
                );
                pumpkin.kept = kept;
                pumpkin.isLast = row == rows - 1;
                pumpkin.row = abreast;
                pumpkin.patch = patch;
            }
            // Who is new here finds them in pairs: on one side alone there are never enough.
            var turns = usual == 0 ? row % 2 == 1 : Chance.Value < FlightWay.Turns;
            var next = crosses ? lane + across : turns ? -lane : lane;
            across = next == 0 ? across : -next;
            for (var i = 1; i <= Coins && row < rows - 1; i++)
            {
                var share = i / (Coins + 1f);
                AirCoins.Add(
                    s,
                    coins,
                    new Vector3(
                        Maths.Lerp(lane, next, share) * Aside,
                        Top + 1.5f + 4 * CoinHeight * share * (1 - share),
                        First + (row + share) * Pitch
                    ),
                    AirCoins.Reach,
                    Worth,
                    i
                );
            }
            lane = next;
        }
    }

    protected override void PhysicsStep()
    {
        if (isShort && NewCarCounterManager.Instance?.CarScript is { braking: true, Rigid: { Kinematic: false } fallen })
            fallen.Velocity *= 1 - Stubble * Time.Delta;
        if (
            NewCarCounterManager.Instance?.CarScript
            is not { afterJump: true, braking: false, undestroyableSemafor: > 0, Rigid.Kinematic: false } vehicle
        )
            return;
        ProudLanding.Right(vehicle, Righting, Calm);
        var at = vehicle.Rigid.Position;
        var speed = vehicle.Rigid.Velocity;
        speed.Z = Math.Min(speed.Z, most);
        // Whoever is above a row comes from it.
        var row = Math.Max(0, (int)MathF.Ceiling((at.Z + Radius - First) / Pitch));
        if (row < rows)
        {
            var seconds = Math.Max((First + row * Pitch - at.Z) / Math.Max(speed.Z, 1), Time.Delta);
            var pull = 2 * (at.Y + speed.Y * seconds - Top) / (seconds * seconds) + PhysicsWorld.Gravity.Y;
            speed.Y -= Maths.Clamp(pull, 0, MostPull) * Time.Delta;
        }
        vehicle.Rigid.Velocity = speed;
    }
}
