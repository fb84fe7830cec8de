using Game.Tests.Flow;

namespace Game.Tests.Modes;

public class WeaponTests
{
    [Fact]
    public void Weapons_take_turns_and_the_chosen_one_shoots()
    {
        using var run = new FlowRun(main: static s =>
        {
            for (var i = 0; i < 3; i++)
            {
                var made = s.Object($"Weapon{i}");
                made.Add<MeshRenderer>();
                made.Add<AudioSource>();
                var clips = made.Add<ClipPlayer>();
                foreach (var name in new[] { "rest", "show", "hide", "shoot" })
                    clips.AddClip(new AnimationClip(name) { Length = 0.5f });
                var weapon = made.Add<WeaponAnimationController>();
                weapon.myIndex = i;
                (weapon.showAnimInfo.animSequence, weapon.hideAnimInfo.animSequence, weapon.shootAnimInfo.animSequence) = ([1], [2], [3]);
            }
        }).Start();
        var weapons = Search.All<WeaponAnimationController>();
        Assert.Equal("---", Seen());

        Choose(0);
        Assert.True(Plays(0, "show"));
        run.Run.Step(40);
        Choose(1);
        Assert.Equal("01-", Seen());
        Assert.False(Plays(1, "show"));
        run.Run.Step(12);
        // Chosen for too short a time to be shown.
        Choose(2);
        run.Run.Step(30);
        Assert.False(Plays(1, "show"));
        Assert.True(Plays(2, "show"));
        Assert.Equal("--2", Seen());

        // Back while it is still leaving.
        run.Run.Step(40);
        Choose(0);
        run.Run.Step(40);
        Choose(2);
        run.Run.Step(5);
        Choose(0);
        run.Run.Step(60);
        Assert.Equal('0', Seen()[0]);

        WeaponAnimationController.playShoot = true;
        run.Run.Step(2);
        Assert.Equal((true, false, false), (Plays(0, "shoot"), Plays(1, "shoot"), Plays(2, "shoot")));

        void Choose(int index) => weapons.ForEach(weapon => weapon.PreGameplayBoardButtonDown(index));
        bool Plays(int index, string clip) => weapons[index].Get<ClipPlayer>()!.IsClipPlaying(clip);
        string Seen() => string.Concat(weapons.Select(static weapon => weapon.Get<Renderer>()!.Enabled ? weapon.Name[^1] : '-'));
    }

    [Fact]
    public void Explosions_push_for_a_second_and_only_once()
    {
        using var run = new GameRun();
        run.Load(static s =>
        {
            s.Object("Blast").Add<Explosion>();
            var stone = s.Object("Stone", at: new Vector3(2, 0, 0));
            stone.Add<SphereCollider>();
            stone.Add<Body>().UseGravity = false;
        });
        run.Step(2);
        var stone = Search.First<Body>()!;
        var blast = Search.First<Explosion>()!;
        blast.Explode();
        run.Step(30);
        var early = stone.Velocity.Length();
        run.Step(60);
        var late = stone.Velocity.Length();
        Assert.True(early > 0 && late > early);
        blast.Explode();
        run.Step(60);
        Assert.Equal(late, stone.Velocity.Length(), 0.001f);
    }
}
