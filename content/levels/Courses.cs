namespace GameContent;

/// <summary>The scenes of the levels.</summary>
internal static class Courses
{
    public static readonly Course Yard = new YardCourse();
    public static readonly Course Works = new WorksCourse();
    public static readonly Course Bay = new BayCourse();

    public static readonly Course[] All = [Yard, Works, Bay];

    public static void Register(ContentRegistry c)
    {
        foreach (var course in All)
            c.Scene(course.Name, course.Build);
    }
}
