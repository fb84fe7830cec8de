namespace GameContent;

/// <summary>The edition in which vehicles are steered down wide slopes, over traffic, and what is left goes into the shredder.</summary>
internal static class Avenue
{
    private static readonly (Course Course, int Id, int Version)[] Levels =
    [
        (new BoulevardCourse(), 1, 0),
        (new SlingCourse(), 2, 0),
        (new SumsCourse(), 3, 0),
    ];

    public static void RegisterMain(ContentRegistry c)
    {
        foreach (var (course, _, _) in Levels)
            c.Scene(course.Name, course.Build);
        Vehicles.Register(c, static vehicle => vehicle.Object.Add<RigidMoveOnInput>().moveRangeMinMax = StreetCourse.Reach);
        c.Scene("Main", static s => MainScene.Build(s, new MainParts { Levels = static (s, levels) => GameContent.Levels.Fill(s, levels, Levels) }));
    }
}
