namespace GameContent;

/// <summary>Courses that <see cref="Levels"/> shares with other classes.</summary>
internal static class Courses
{
    public static readonly Course Yard = new YardCourse();
    public static readonly Course Works = new WorksCourse();
    public static readonly Course Bay = new BayCourse();
}
