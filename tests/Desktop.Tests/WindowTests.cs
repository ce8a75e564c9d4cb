using System.Numerics;

namespace Desktop.Tests;

public class WindowTests
{
    [Theory]
    [InlineData(540, 960, 0, 960, 0, 0)]       // the design's own shape
    [InlineData(540, 960, 540, 0, 1080, 1920)]
    [InlineData(800, 960, 130, 480, 0, 960)]   // bars at the sides
    [InlineData(800, 960, 670, 0, 1080, 1920)]
    [InlineData(540, 1000, 270, 20, 540, 1920)] // bars above and below
    [InlineData(540, 1000, 0, 990, 0, -20)]    // on a bar
    public void A_click_lands_where_it_is_seen(int width, int height, int x, int y, float designX, float designY)
    {
        var view = new Letterbox(width, height);
        Assert.Equal(new Vector2(designX, designY), view.ToDesign(new Vector2(x, y)));
        Assert.Equal(new Vector2(x, y), Vector2.Transform(new Vector2(designX, designY), view.ToWindow));
    }

    [Theory]
    [InlineData(60, 0.002, 60)]  // a screen that is not quite regular
    [InlineData(144, 0, 60)]
    [InlineData(30, 0, 60)]
    [InlineData(2, 0, 10)]       // five at once and no more
    public void The_game_keeps_its_pace_on_every_screen(int picturesPerSecond, double unsteady, int frames)
    {
        var pace = new Pace();
        Assert.Equal(1, pace.FramesDue(3));
        var sum = 0;
        for (var i = 1; i <= picturesPerSecond; i++)
            sum += pace.FramesDue(3 + (double)i / picturesPerSecond + i % 2 * unsteady / 2);
        Assert.InRange(sum, frames - 1, frames);
    }
}
