using Palvane;

namespace Framework.Tests.Registry;

public class CoreTests
{
    [Fact]
    public void FirstSceneStartsAllServices()
    {
        using var run = new FrameworkRun();

        Assert.True(Core.IsInitialized);
        Assert.Equal((LogLevel.Info, "'Core' initialization finished with success."), run.Lines[^1]);
    }
}
