namespace GameContent;

/// <summary>The edition in which the jump ends among moving trains.</summary>
internal static class Railway
{
    private static readonly (Course Course, int Id, int Version)[] Levels = [(new JunctionCourse(), 1, 0)];

    public static void RegisterMain(ContentRegistry c)
    {
        foreach (var (course, _, _) in Levels)
            c.Scene(course.Name, course.Build);
        c.Scene("Main", static s => MainScene.Build(s, new MainParts { Levels = static (s, levels) => GameContent.Levels.Fill(s, levels, Levels) }));
    }
}
