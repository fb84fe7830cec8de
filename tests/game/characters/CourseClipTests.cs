namespace Game.Tests.Characters;

public class CourseClipTests
{
    [Theory]
    [InlineData(10, 4f)]
    [InlineData(0, 0.2f)]
    public void Upgrades_speed_up_the_course_animation(int upgrade, float speed)
    {
        using var run = FreshRun.Start();
        run.Load(static s =>
        {
            var clips = s.Object("Course").Add<ClipPlayer>();
            clips.AddClip(new AnimationClip("Scene") { Length = 33.266f });
            clips.Object.Add<GameplayAnimController>();
        });
        Assert.Equal(speed, GameplayAnimController.Instance!.GetAnimationSpeed(upgrade), 3);
    }

    // The rider leans farther at a rate of 5 per second and less far at a rate of 1, or 1.5 if he sits up completely.
    [Theory]
    [InlineData(-0.5f, 0f, -0.25f)]
    [InlineData(3f, 0f, 0.5f)]
    [InlineData(0.5f, 1f, 0.95f)]
    [InlineData(0f, 1f, 0.85f)]
    public void Rider_leans_quickly_and_straightens_up_slowly(float wanted, float from, float after) =>
        Assert.Equal(after, PlayerAnimController.Ease(wanted, from, 5, 1, 0.1f), 4);
}
