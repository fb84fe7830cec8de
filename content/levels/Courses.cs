namespace GameContent;

/// <summary>Courses that are also used outside of the levels, by other screens and editions.</summary>
internal static class Courses
{
    public static readonly Course Yard = new YardCourse();
    public static readonly Course Works = new WorksCourse();
    public static readonly Course Bay = new BayCourse();
}
