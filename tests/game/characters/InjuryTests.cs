namespace Game.Tests.Characters;

public class InjuryTests
{
    // Test data: how many bones break when six are hit at once, first in a slow hit and then in a fast one.
    [Theory]
    [InlineData(MultiProjectTypeEnum.Morvalt, 2, 2)]
    [InlineData(MultiProjectTypeEnum.Lussomar, 3, 3)]
    [InlineData(MultiProjectTypeEnum.Varnoque, 3, 3)]
    public void Number_of_bones_broken_at_once_is_limited_and_later_ones_need_speed(MultiProjectTypeEnum edition, int atOnce, int later)
    {
        using var run = new RiderRun(edition, static (s, rider) =>
        {
            rider.Object.Add<RagdollSkeleton>().bodyMesh = s.Object("Skin", rider.Object).Add<SkinnedMeshRenderer>();
            for (var i = 0; i < 6; i++)
                s.Object("Bone", rider.Object).Add<InjuryScript>().boneType = BoneTypes.Skull + i;
        });
        var bones = run.Rider.AllBelow<InjuryScript>();
        var broken = 0;
        void Count(BoneTypes bone) => broken++;
        RagdollSkeleton.BoneInjuredEvent += Count;
        run.Rider.EnableRagdoll(true);
        run.Hips.Velocity = Vector3.Zero;
        bones.ForEach(static bone => bone.WasInjury());
        Assert.Equal(atOnce, broken);
        Assert.True(RagdollSkeleton.WasSlowMotion);
        run.Run.Step(1);
        Assert.True(Time.Scale < 0.5f, "The first injury doesn't slow time down");
        run.Run.Step(5);
        Assert.Equal(1, Time.Scale);
        Assert.DoesNotContain(bones, static bone => bone.isBlinking);

        run.Hips.Velocity = new Vector3(0, 1, 0);
        bones.ForEach(static bone => bone.WasInjury());
        Assert.Equal(atOnce, broken);
        run.Hips.Velocity = new Vector3(0, 10, 0);
        bones.ForEach(static bone => bone.WasInjury());
        Assert.Equal(atOnce + later, broken);
        run.Run.Step(0.5);
        Assert.Equal(1, Time.Scale);
        RagdollSkeleton.BoneInjuredEvent -= Count;
    }
}
