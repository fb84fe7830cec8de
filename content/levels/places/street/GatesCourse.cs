namespace GameContent;

/// <summary>A slope with pairs of walls that show sums. The vehicle has to drive through one wall of each pair.</summary>
internal sealed class GatesCourse() : StreetCourse("Gates")
{
    public override float[] Targets => [279, 330, 380];

    public override Daylight Light => Daylight.Morning;

    protected override GroundCover Paving => Plaza.School;

    public override Islet Islet => new(
        Palette.Sand,
        Palette.Wood,
        (Things.House(2), new(-0.3f, 0, 0.66f), 0.055f),
        (Plants.Round(0), new(0.3f, 0, 0.66f), 0.1f),
        (Things.Cone, new(0.1f, 0, -0.6f), 0.2f));

    protected override string Aim => "aim_gates";

    protected override bool TellsAim => true;

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        base.Dress(s, scenery);
        SumWalls.Put(s, scenery, Line.Points());
    }
}
