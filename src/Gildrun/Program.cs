Console.Error.WriteLine("Gildrun");
