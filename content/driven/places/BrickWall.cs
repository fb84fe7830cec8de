namespace GameContent;

/// <summary>Hangs from balloons, with no mortar in it: whoever is steered into it breaks through, and his engine roars.</summary>
internal static class BrickWall
{
    private const int Rows = 5;
    private const float Size = 1.15f;
    private const float Mass = 8;
    private const int Worth = 6;

    /// <summary>Of a brick, as a share of its height.</summary>
    private const float Length = 1.95f;

    /// <param name="metres">By which it carries a vehicle farther; 0: it only adds some speed.</param>
    public static void Put(SceneBuilder s, SceneObject stop, int number, float metres)
    {
        var wall = s.Object("Wall", stop);
        var effects = new SmashEffects(s, wall);
        var bricks = new List<KinematicRigid>();
        for (var row = 0; row < Rows; row++)
            // Every other row has a brick more.
            for (var i = 0; i < 3 + row % 2; i++)
            {
                var place = new Vector3((i - (2 + row % 2) / 2f) * Length, row - Rows / 2, 0) * Size;
                var brick = s.Put("Brick", SiteParts.Brick(row % 2 == 0 ? 2 : i + number), Paints.Matte, wall, place, default, Size);
                brick.Add<BoxCollider>().Size = new Vector3(Length, 1, 1.2f);
                brick.AddBody(Mass);
                var prop = brick.Add<KinematicRigid>();
                prop.ignoreCollisionsWithCar = true;
                prop.addCarVelocityMultiplier = 0.4f + (row + i) % 3 * 0.12f;
                prop.pointsToAdd = new PointsRange(Worth, Worth);
                prop.relatedKinematics = bricks;
                prop.playSoundClips = [ClipType.wallBricks1];
                effects.AddTo(prop, [Palette.RailRed, Palette.ConeOrange, Palette.Sand]);
                bricks.Add(prop);
            }
        var balloons = s.Put("Balloons", AirThings.Balloons, Paints.Gloss, wall, new Vector3(0, Rows / 2f * Size, 0), default, 1.3f)
            .Add<Rising>();
        balloons.Enabled = false;
        var apart = wall.Add<FlyingApart>();
        apart.Enabled = false;
        foreach (var brick in bricks)
        {
            brick.TriggerEnteredEvent.Bind(balloons, static b => b.Enabled = true);
            brick.TriggerEnteredEvent.Bind(apart, static a => a.Enabled = true);
        }
        var ahead = wall.Add<BreaksAhead>();
        // Nobody gets past one at the ramp.
        ahead.first = bricks[bricks.Count / 2];
        ahead.half = metres == 0 ? new Vector2(float.MaxValue) : new Vector2(2 * Length, Rows / 2f) * Size;
        var pass = AirThrow.Put(s, wall, new Vector3(4 * Length, Rows, 1.5f) * Size);
        pass.push = 0.08f;
        pass.metres = metres;
        pass.AddRush(s, Palette.ConeOrange, 3);
    }
}
