using Game.Tests.Flow;
using Game.Tests.Vehicles;

namespace Game.Tests.Modes;

public class WeaponTests
{
    [Fact]
    public void Weapons_replace_each_other_and_the_selected_one_shoots()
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
                weapon.showAnimInfo.animSequence = [1];
                weapon.hideAnimInfo.animSequence = [2];
                weapon.shootAnimInfo.animSequence = [3];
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
        // Selects the third weapon so soon that the second one never appears.
        Choose(2);
        run.Run.Step(30);
        Assert.False(Plays(1, "show"));
        Assert.True(Plays(2, "show"));
        Assert.Equal("--2", Seen());

        // Selects the first weapon again while it is still sliding out.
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
    public void Machine_gun_fires_after_the_jump_with_shots_faster_than_the_vehicle()
    {
        MachineGun? gun = null;
        using var run = new VehicleRun(build: (s, vehicle) =>
        {
            gun = s.Object("Gun", vehicle.Object).Add<MachineGun>();
            gun.myVehicle = vehicle;
            gun.muzzleFlashTrans = s.Object("Flash", gun.Object).Add<SpriteRenderer>().Transform;
            var bullet = s.Object("Bullet", gun.Object);
            var body = bullet.Add<Body>();
            body.Kinematic = true;
            body.UseGravity = false;
            gun.firstBullet = bullet.Add<Bullet>();
            gun.shootInterval = 0.1f;
        });
        run.Start();
        run.Step(2);
        Assert.Empty(Search.All<Bullet>());
        run.JumpInAir();
        run.Vehicle.rigid.Velocity = new Vector3(0, 0, 30);
        Assert.True(run.Run.StepUntil(static () => Search.First<Bullet>() is not null, 2));
        var speed = Search.First<Bullet>()!.Get<Body>()!.Velocity;
        Assert.True(speed.Length() > 75 && speed.Z < 0, $"{speed}");
        run.Step(1);
        Assert.InRange(Search.All<Bullet>().Count, 8, 12);
        gun!.Enabled = false;
        run.Step(0.2);
        var fired = Search.All<Bullet>().Count;
        run.Step(1);
        Assert.Equal(fired, Search.All<Bullet>().Count);
        Assert.Equal(500, Search.All<Bullet>(inactive: true).Count);
    }

    [Fact]
    public void Explosion_pushes_for_a_second_and_only_once()
    {
        using var run = FreshRun.Start();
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
