/*
 * Builds one wall from separate bricks below a given stop, with balloons on top and a zone that
 * pushes vehicles on. Put ties the parts together: the bricks share one list, the first brick to
 * be touched lets the balloons rise, and EarlyBreak starts from a single brick. BrickworksCourse
 * calls it both for walls in the air and for those at the ramp.
 */
namespace GameContent;

/// <summary>A loose brick wall that hangs from balloons. Vehicles break through it and get faster.</summary>
internal static class BrickWall
{
    private const int Rows = 5;
    private const float BrickSize = 1.15f;
    private const float BrickMass = 8;
    private const int Coins = 6;

    /// <summary>Length of a brick, as a multiple of its height.</summary>
    private const float BrickLength = 1.95f;

    public static void Put(SceneBuilder s, SceneObject stop, int number, bool isOnRamp)
    {
        var wall = s.Object("Wall", stop);
        var effects = new SmashEffects(s, wall);
        var bricks = new List<KinematicRigid>();
        for (var row = 0; row < Rows; row++)
            // Every other row has one more brick.
            for (var i = 0; i < 3 + row % 2; i++)
            {
                // Even rows have bricks at -1, 0 and 1 lengths, odd rows from -1.5 to 1.5, so the
                // joints are staggered. Rows / 2 is a whole-number division: heights run from -2
                // to 2, and an even number of rows would hang off centre.
                var place = new Vector3((i - (2 + row % 2) / 2f) * BrickLength, row - Rows / 2, 0) * BrickSize;
                var brick = s.Put("Brick", SiteParts.Brick(row % 2 == 0 ? 2 : i + number), Paints.Matte, wall, place, default, BrickSize);
                brick.Add<BoxCollider>().Size = new Vector3(BrickLength, 1, 1.2f);
                brick.AddBody(BrickMass);
                var prop = brick.Add<KinematicRigid>();
                prop.ignoreCollisionsWithCar = true;
                prop.addCarVelocityMultiplier = 0.4f + (row + i) % 3 * 0.12f;
                prop.pointsToAdd = new PointsRange(Coins, Coins);
                // One list for all bricks, so each also knows those added after it.
                prop.relatedKinematics = bricks;
                prop.playSoundClips = [ClipType.wallBricks1];
                effects.AddTo(prop, [Palette.RailRed, Palette.ConeOrange, Palette.Sand]);
                bricks.Add(prop);
            }
        var balloons = s.Put("Balloons", AirThings.Balloons, Paints.Gloss, wall, new Vector3(0, Rows / 2f * BrickSize, 0), default, 1.3f)
            .Add<Rising>();
        balloons.Enabled = false;
        foreach (var brick in bricks)
            brick.TriggerEnteredEvent.Bind(balloons, static b => b.Enabled = true);
        // The brick chosen below is number 8 of 17, counted from 0, which is the one at the wall's
        // centre.
        var ahead = wall.Add<EarlyBreak>();
        // Vehicles can't miss a wall on the ramp, so it always breaks.
        ahead.first = bricks[bricks.Count / 2];
        // In the air the limits are the outline of the wider rows, about 4.5 m to each side and
        // 2.9 m up and down.
        ahead.half = isOnRamp ? new Vector2(float.MaxValue) : new Vector2(2 * BrickLength, Rows / 2f) * BrickSize;
        var pass = AirThrow.Put(s, wall, new Vector3(4 * BrickLength, Rows, 1.5f) * BrickSize);
        pass.push = 0.09f;
        pass.AddRush(s, Palette.ConeOrange, 3);
    }
}
