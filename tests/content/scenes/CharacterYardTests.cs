using Game;
using Game.Character;
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

public class CharacterYardTests
{
    [Fact]
    public void Driver_thrown_off_in_flight_tumbles_down_the_steps_and_comes_to_rest()
    {
        using (var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks() }))
        {
            run.Load(CharacterYard.Name);
            run.Step(30);
            run.Pointer.Down(540, 900);
            Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance?.CarScript is { afterJump: true }, 20));
            run.Pointer.Up();
            run.Step(3);
            run.Pointer.Down(540, 900);
            run.Step(6);
            run.Pointer.Up();
            var driver = RagdollController.Ins!;
            Assert.True(run.StepUntil(() => driver.physicRagdollEnabled, 5));
            Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), 25), "The run doesn't end");
            Assert.True(run.StepUntil(() => driver.velocity.Length() < 0.1f, 5), "The driver never comes to rest");
            foreach (var limb in driver.ragdollObject!.AllBelow<CharacterJoint>())
                Assert.True(Vector3.Distance(limb.Transform.Position, limb.ConnectedBody!.Position) < 0.7f, limb.Name + " was torn off");
            Assert.Empty(run.Failures);
        }
    }

    [Fact]
    public void Selecting_another_character_rebuilds_the_driver()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Jastreva") });
        RagdollController? character = null;
        var scene = run.Load(s =>
        {
            s.Object("Characters").Add<CharacterManager>().characters =
            [
                new() { name = DriverTemplate.Name, prefsName = "a" },
                new()
                {
                    name = DriverTemplate.Name,
                    prefsName = "b",
                    isDefaultUnlocked = true,
                },
            ];
            var root = s.Object("Character");
            root.Add<Body>().Kinematic = true;
            root.Add<BoxCollider>();
            character = root.Add<RagdollController>();
            var holder = s.Object("Animated", root);
            s.Object("Smoke CFXM", holder);
            s.Object("Old", holder);
            character.anim = holder.Add<ClipPlayer>();
            var loader = root.Add<CharacterLoader>();
            loader.animationContaigner = holder.Transform;
            loader.ragdollController = character;
        });
        var characters = CharacterManager.Instance!;
        Assert.True(run.StepUntil(() => characters.IsCharacterContaignerLoaded, 1));
        Check();
        characters.SelectCharacter(characters.Characters[1]);
        Assert.False(characters.IsCharacterContaignerLoaded);
        Assert.True(run.StepUntil(() => characters.IsCharacterContaignerLoaded, 1));
        run.Step();
        Check();
        Assert.Empty(run.Failures);

        void Check()
        {
            Assert.Equal(15, character!.AllBelow<Body>(inactive: true).Count - 1);
            Assert.Equal(["Smoke CFXM", "Hips", "Skin"], character.anim!.Transform.Children.Select(static child => child.Name));
            Assert.Equal("Hips", character.ragdollMainRigid!.Name);
            Assert.False(character.ragdollObject!.Active);
        }
    }
}
