/*
 * Puts each concrete component type of the game assembly, except those in Unclear, alone into a
 * scene and checks the errors it logs. A type gets a fresh run, while the local function See
 * listens to EngineLog and adds unhelpful or repeated errors to found. The test asserts only after
 * the loop, so one failure lists the lines of all components.
 */
using Palvane.Engine;

namespace Game.Tests;

public class ComponentTests
{
    // Components that need other objects of their scene, but whose error messages don't name the missing object.
    private static readonly string[] Unclear =
    [
        nameof(CameraMoveSimple),
        nameof(CarTypeButtonController),
        nameof(DebugEnabler),
        nameof(GameLoopActivator),
        nameof(GameLoopDeactivator),
        nameof(LineCreator),
        nameof(RandomMaterial),
        nameof(RectTransformWidthAnimator),
        nameof(SetMoveCameraParametersPerLevel),
        nameof(SlingshotController),
    ];

    [Fact]
    public void Component_alone_in_a_scene_works_or_reports_once_what_is_missing()
    {
        var found = new List<string>();
        foreach (var type in typeof(GameManager).Assembly.GetTypes())
        {
            if (!type.IsSubclassOf(typeof(Component)) || type.IsAbstract || type.ContainsGenericParameters || Unclear.Contains(type.Name))
                continue;
            using var run = FreshRun.Start();
            var told = new HashSet<string>();
            EngineLog.Written += See;
            run.Load(s => s.Object("Alone").Add(type));
            run.Step(30);
            run.Pause(1);
            run.Step();
            run.End();
            // Unsubscribes only after End, so errors during shutdown count too. The event is
            // static, so a handler left behind would also hear the following runs.
            EngineLog.Written -= See;

            void See(LogLevel level, string line)
            {
                var isVague = line.Contains(nameof(NullReferenceException)) || line.Contains(nameof(IndexOutOfRangeException));
                // A null reference or index error without " lacks " is reported at once. Other
                // errors may appear once per component; the second identical line makes Add return
                // false and is reported.
                if (level == LogLevel.Error && (isVague && !line.Contains(" lacks ") || !told.Add(line)))
                    found.Add(line);
            }
        }
        Assert.True(found.Count == 0, string.Join('\n', found));
    }
}
