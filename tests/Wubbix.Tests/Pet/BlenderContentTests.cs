/*
 * Checks how the blender mixes the colours of its foods. A started game is brought to the eating
 * room with an idle blender, two foods are dropped at the jar's mouth, and the colour of the shake
 * is read after blending begins.
 */
using SkiaSharp;
using Wubbix.Pet;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Pet;

public sealed class BlenderContentTests
{
    [Fact]
    public void A_shake_has_the_bright_mean_of_its_foods_colours()
    {
        string folder = Directory.CreateTempSubdirectory("jar").FullName;
        using (var game = StartedGame.WithOldFriend(folder))
        {
            WubbixManager.Instance!.SetAppState(WubbixManager.State.Eat);
            BlenderEngine.Instance!.SetState(BlenderEngine.State.BLENDER_IDLE);
            game.StepSeconds(.5f);
            var jar = BlenderEngine.Instance.BlenderContent;
            // Add takes a place on the screen, so the drag target's position in the scene is
            // converted first.
            var mouth = Camera.Main!.ToScreen(BlenderEngine.Instance.GetDragTarget().Position);
            Assert.True(jar.Add(new() { Name = "red", ButtonImage = "food/apple", BlenderColor = SKColors.Red }, mouth));
            Assert.True(jar.Add(new() { Name = "blue", ButtonImage = "food/blueberries", BlenderColor = SKColors.Blue }, mouth));
            // The jar holds two foods; a third is refused even at the right place.
            Assert.False(jar.Add(new() { Name = "third", ButtonImage = "food/apple" }, mouth));
            jar.StartWaterBlend();
            var (red, green, blue, alpha) = (jar.ShakeColor.Red, jar.ShakeColor.Green, jar.ShakeColor.Blue, jar.ShakeColor.Alpha);
            // The plain mean of red and blue would be 0.5, 0, 0.5. The shake keeps these
            // proportions but has its strongest channels at 0.9, and an alpha of 0.9.
            Assert.Equal((.9f, 0, .9f, .9f), (MathF.Round(red, 3), MathF.Round(green, 3), MathF.Round(blue, 3), MathF.Round(alpha, 3)));
        }
        Directory.Delete(folder, recursive: true);
    }
}
