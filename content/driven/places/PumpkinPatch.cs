namespace GameContent;

/// <summary>
/// Pumpkins as large as houses, three in a row: the way leads from row to row, and a vehicle that has become too slow comes down
/// before the next one. In each row one has a face.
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

    public int rows;

    /// <summary>Faces that the vehicle has come down on in this run.</summary>
    public int faces;

    /// <summary>From the ramp's end.</summary>
    public static float LastRow(int rows) => First + (rows - 1) * Pitch;

    /// <summary>The advice after a lost run, with the faces hit and all that there were; null if none was missed.</summary>
    public (string Key, int Done, int Wanted)? Missing => faces < rows ? ("land_on_faces", faces, rows) : null;

    /// <param name="parent">Its origin is below the ramp's end.</param>
    /// <param name="kept">The share of his speed that is left to whoever misses a face.</param>
    /// <param name="crosses">Faces lead from one side over the middle to the other and back; otherwise from side to side, by
    /// chance.</param>
    public static void Build(SceneBuilder s, SceneObject parent, int rows, float kept, bool crosses, bool isFirst)
    {
        var way = s.Object("Patch", parent, new Vector3(0, 0, LastRow(rows) / 2));
        way.AddZone(new Vector3(0, (Low + High) / 2, 0), new Vector3(2 * Aside + 4 * Radius, High - Low, LastRow(rows) + 2 * Radius));
        way.Add<UndestroyTrigger>();
        var patch = way.Add<PumpkinPatch>();
        patch.rows = rows;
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
                    column == lane
                );
                pumpkin.kept = kept;
                pumpkin.isLast = row == rows - 1;
                pumpkin.row = abreast;
                pumpkin.patch = patch;
            }
            // Who is new here finds them in pairs: on one side alone there are never enough.
            var turns = isFirst ? row % 2 == 1 : Chance.Value < FlightWay.Turns;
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
        if (
            NewCarCounterManager.Instance?.CarScript
            is not { afterJump: true, braking: false, undestroyableSemafor: > 0, Rigid.Kinematic: false } vehicle
        )
            return;
        ProudLanding.Right(vehicle, Righting, Calm);
        var at = vehicle.Rigid.Position;
        var speed = vehicle.Rigid.Velocity;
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
