using Screens;

var wish = Wish.From(args);
if (wish is null)
{
    Console.Error.WriteLine(Wish.Help);
    return 2;
}
var chosen = Exhibit.All().Where(wish.Includes).ToList();
if (wish.IsSample) chosen = [.. chosen.DistinctBy(static exhibit => exhibit.Class)];
if (wish.IsList)
{
    foreach (var exhibit in chosen) Console.WriteLine(exhibit.Name);
    return 0;
}
if (chosen.Count == 0)
{
    Console.Error.WriteLine($"There is no screen {string.Join(", ", wish.Names)}; --list names them all.");
    return 1;
}
return new Photographer(wish).TakeAll(chosen) ? 0 : 1;
