namespace GameContent;

/// <summary>They stand on a slope as pins do on a lane: who is steered into them ploughs through, and goes on faster.</summary>
internal static class Snowmen
{
    private const float Size = 1.9f;
    private const float Mass = 10;
    private const int Worth = 12;

    private const int Rows = 3;

    // Metres, from one to the next and from row to row.
    private const float Pitch = 2.1f;
    private const float RowPitch = 2.4f;

    /// <summary>Metres a second.</summary>
    private const float Gain = 4;

    /// <param name="at">Of the foremost.</param>
    /// <param name="slope">Degrees downward.</param>
    public static void Put(SceneBuilder s, SceneObject hill, Vector3 at, float slope)
    {
        var group = s.Object("Snowmen", hill, at, new Vector3(slope, 0, 0));
        group.Add<ClearView>();
        var effects = new SmashEffects(s, group);
        var pins = new List<KinematicRigid>();
        for (var row = 0; row < Rows; row++)
            for (var i = 0; i <= row; i++)
            {
                var place = new Vector3((i - row / 2f) * Pitch, Size * 0.5f, row * RowPitch);
                var pin = s.Put("Snowman", WinterThings.Snowman, Paints.Matte, group, place, new Vector3(0, place.X * 9, 0), Size);
                pin.Add<BoxCollider>().Size = new Vector3(1.3f, 1.4f, 1);
                pin.AddBody(Mass);
                var prop = pin.Add<KinematicRigid>();
                (prop.ignoreCollisionsWithCar, prop.addCarVelocityMultiplier) = (true, 0.9f + row * 0.12f);
                prop.pointsToAdd = new PointsRange(Worth, Worth);
                prop.relatedKinematics = pins;
                prop.playSoundClips = [ClipType.bush1];
                effects.AddTo(prop, WinterThings.Props.Pieces);
                pins.Add(prop);
            }
        var pass = AirThrow.Put(s, group, new Vector3(Rows * Pitch, 6, RowPitch));
        (pass.lift, pass.push, pass.least) = (0, 0, Gain);
        pass.AddRush(s, Palette.Snow, Pitch);
    }
}
