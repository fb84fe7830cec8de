namespace GameContent;

/// <summary>Courses that other screens and editions use, too, not only the list of levels.</summary>
internal static class Courses
{
    public static readonly Course Yard = new YardCourse();
    public static readonly Course Works = new WorksCourse();
    public static readonly Course Bay = new BayCourse();
}
