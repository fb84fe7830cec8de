namespace GameContent;

/// <summary>
/// Rows of three giant pumpkins. Vehicles bounce from row to row, and slow vehicles land before they reach the next row. One pumpkin in
/// each row has a face.
/// </summary>
internal sealed class PumpkinPatch : Component
{
    /// <summary>Distance from the end of the ramp to the first row of pumpkins, in metres.</summary>
    private const float FirstRow = 50;

    /// <summary>Distance between two rows of pumpkins, in metres.</summary>
    private const float RowSpacing = 55;

    /// <summary>Distance between two pumpkins in a row, in metres.</summary>
    private const float ColumnSpacing = 10;

    /// <summary>Height of a pumpkin, in metres.</summary>
    private const float PumpkinHeight = 4.4f;

    /// <summary>Radius of a pumpkin, in metres.</summary>
    private const float PumpkinRadius = 6.2f;

    /// <summary>
    /// In the air above the patch is a zone in which vehicles can't crash. It begins at this height, in metres. A bus on the ground is
    /// below the zone and can crash into a pumpkin.
    /// </summary>
    private const float SafeFrom = 3.6f;

    /// <summary>Height of the upper end of the zone in which vehicles can't crash, in metres.</summary>
    private const float SafeTo = 20;

    /// <summary>
    /// The strongest downward pull that leads a bouncing vehicle to the next row of pumpkins, in metres per second squared.
    /// </summary>
    private const float StrongestPull = 50;

    /// <summary>How strongly a bouncing vehicle is turned upright.</summary>
    private const float RightingStrength = 60;

    private const float SpinDamping = 6;

    private const int CoinsPerRow = 4;
    private const int CoinValue = 6;
    private const float CoinArcHeight = 3.4f;

    public int rows;

    /// <summary>Number of pumpkins with a face that the vehicle has landed on in this run.</summary>
    public int faces;

    /// <summary>Distance of the last row from the ramp's end, in metres.</summary>
    public static float LastRow(int rows) => FirstRow + (rows - 1) * RowSpacing;

    /// <summary>
    /// The advice after a lost run. `Done` is the number of pumpkins with a face that the vehicle has landed on, `Wanted` the number of all
    /// pumpkins with a face. Null if it has landed on all of them.
    /// </summary>
    public (string Key, int Done, int Wanted)? Missing => faces < rows ? ("land_on_faces", faces, rows) : null;

    /// <param name="parent">The parent, whose origin is below the ramp's end.</param>
    /// <param name="kept">The share of its speed that a vehicle keeps when it bounces off a pumpkin without a face.</param>
    /// <param name="crosses">
    /// Whether the pumpkin with the face is one column farther to the side in each row, until it reaches the last column and comes back.
    /// Otherwise it is always in the left or the right column, and changes sides after every second row. Players who stay on one side
    /// therefore miss half of the faces.
    /// </param>
    public static void Build(SceneBuilder s, SceneObject parent, int rows, float kept, bool crosses)
    {
        var zone = s.Object("Patch", parent, new Vector3(0, 0, LastRow(rows) / 2));
        zone.AddZone(
            new Vector3(0, (SafeFrom + SafeTo) / 2, 0),
            new Vector3(2 * ColumnSpacing + 4 * PumpkinRadius, SafeTo - SafeFrom, LastRow(rows) + 2 * PumpkinRadius)
        );
        zone.Add<UndestroyTrigger>();
        var patch = zone.Add<PumpkinPatch>();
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
                    new Vector3(column * ColumnSpacing, 0, FirstRow + row * RowSpacing),
                    row,
                    column == lane
                );
                pumpkin.speedKept = kept;
                pumpkin.isLast = row == rows - 1;
                pumpkin.row = abreast;
                pumpkin.patch = patch;
            }
            var next = crosses ? lane + across : row % 2 == 1 ? -lane : lane;
            across = next == 0 ? across : -next;
            for (var i = 1; i <= CoinsPerRow && row < rows - 1; i++)
            {
                var share = i / (CoinsPerRow + 1f);
                AirCoins.Add(
                    s,
                    coins,
                    new Vector3(
                        Maths.Lerp(lane, next, share) * ColumnSpacing,
                        PumpkinHeight + 1.5f + 4 * CoinArcHeight * share * (1 - share),
                        FirstRow + (row + share) * RowSpacing
                    ),
                    AirCoins.Reach,
                    CoinValue,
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
        TurnUpright.Step(vehicle, RightingStrength, SpinDamping);
        var at = vehicle.Rigid.Position;
        var speed = vehicle.Rigid.Velocity;
        // Find the row to which the vehicle is pulled. If it is above a row, it has just bounced off that row, so take the next one.
        var row = Math.Max(0, (int)MathF.Ceiling((at.Z + PumpkinRadius - FirstRow) / RowSpacing));
        if (row < rows)
        {
            var seconds = Math.Max((FirstRow + row * RowSpacing - at.Z) / Math.Max(speed.Z, 1), Time.Delta);
            var pull = 2 * (at.Y + speed.Y * seconds - PumpkinHeight) / (seconds * seconds) + PhysicsWorld.Gravity.Y;
            speed.Y -= Maths.Clamp(pull, 0, StrongestPull) * Time.Delta;
        }
        vehicle.Rigid.Velocity = speed;
    }
}
