namespace GameContent;

/// <summary>The places that other screens and editions know, too.</summary>
internal static class Courses
{
    public static readonly Course Yard = new YardCourse();
    public static readonly Course Works = new WorksCourse();
    public static readonly Course Bay = new BayCourse();
}
